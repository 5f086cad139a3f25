export * from '../screenReader';
