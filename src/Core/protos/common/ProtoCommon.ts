export * from '../reports';
