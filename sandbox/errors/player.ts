/*
 * Declares the refusals for unusable and already taken player names.
 */
import { defineErrors } from '#sandbox/core/RequestError';

export const NameError = defineErrors('PlayerInfo', {
  NameRefused: '这个名字不能使用',
  NameTaken: '该名称已存在',
});
