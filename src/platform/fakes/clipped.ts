export * from '../clipped';
