import { H5Sdk } from './H5Sdk';

/** Adapter for the web page of a social portal. */
export class QqzonesSdk extends H5Sdk {}
