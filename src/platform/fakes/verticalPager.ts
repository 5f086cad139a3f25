export * from '../verticalPager';
