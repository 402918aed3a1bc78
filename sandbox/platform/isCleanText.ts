/** A few words to refuse, so that a refusal can be seen. */
const FORBIDDEN_WORDS = /外挂|代练|管理员/;

export function isCleanText(text: string): boolean {
  return !FORBIDDEN_WORDS.test(text);
}
