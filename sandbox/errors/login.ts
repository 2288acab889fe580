/*
 * Declares the login refusal for a server that doesn't exist.
 */
import { defineErrors } from '#sandbox/core/RequestError';

export const LoginError = defineErrors('Login', {
  NoSuchServer: '该区服不存在，请重新选择',
});
