import { refusals } from '#sandbox/core/ErrorCode';

export const NameError = refusals('PlayerInfo', {
  NameRefused: '这个名字不能使用',
  NameTaken: '该名称已存在',
});
