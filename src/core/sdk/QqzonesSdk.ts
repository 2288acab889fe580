import { H5Sdk } from './H5Sdk';

/** The host is a web page too, that of a social portal. */
export class QqzonesSdk extends H5Sdk {}
