/** The last result again while every argument is the very same. */
export function rememberLast<Arguments extends unknown[], Result>(calculate: (...given: Arguments) => Result) {
  let last: { given: Arguments; result: Result } | null = null;
  return (...given: Arguments): Result => {
    if (!last?.given.every((argument, index) => Object.is(argument, given[index]))) {
      last = { given, result: calculate(...given) };
    }
    return last.result;
  };
}
