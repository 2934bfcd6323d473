export * from './names';
export * as Scheme from './Scheme';
export * from './values';
