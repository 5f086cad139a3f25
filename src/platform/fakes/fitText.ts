export * from '../fitText';
