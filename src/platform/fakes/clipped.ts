export { clipped } from '../clipped';
