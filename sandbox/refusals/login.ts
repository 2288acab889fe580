import { refusals } from '#sandbox/core/ErrorCode';

export const LoginError = refusals('Login', {
  NoSuchServer: '该区服不存在，请重新选择',
});
