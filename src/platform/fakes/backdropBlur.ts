export * from '../backdropBlur';
