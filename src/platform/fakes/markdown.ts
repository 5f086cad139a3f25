export * from '../markdown';
