export * from '#define/days';
