const NEVER_STARTS_LINE = new Set("，。、；：？！）】》〉」』〕］｝”’…—～·％℃,.;:?!)]}%");
const NEVER_ENDS_LINE = new Set("（【《〈「『〔［｛“‘￥([{$+");
/** What is counted stays with its number, as in 100万 and 20级. */
const MEASURES = new Set("万亿级阶星关层重转次名个只颗枚件张份点元秒分时天日年");
/** Makes the number after it an ordinal. */
const ORDINAL = "第";
const LONGEST_WORD = 3;
const DIGIT = /\d/;
const WIDE = /[\u2e80-\ud7ff\uf900-\ufaff\ufe30-\ufe4f\uff00-\uff60\u{1f000}-\u{3ffff}—…“”‘’]/u;
const CHARACTER = /\r\n|[\r\n]|.(?:\p{M}|\p{Emoji_Modifier}|\u200d.)*/gsu;

/** Splits a text into what a reader sees as characters, so that no emoji or accent is cut in two. */
export function splitCharacters(text: string): string[] {
  return text.match(CHARACTER) ?? [];
}

export function isWide(character: string): boolean {
  return WIDE.test(character);
}

export function isNewline(character: string): boolean {
  return character === "\n" || character === "\r\n" || character === "\r";
}

/** Chinese text breaks anywhere except next to some punctuation; Latin words and numbers stay whole. */
export function canBreakBetween(before: string, after: string): boolean {
  if (after === " " || NEVER_STARTS_LINE.has(after) || NEVER_ENDS_LINE.has(before)) return false;
  if (MEASURES.has(after) && DIGIT.test(before)) return false;
  if (before === ORDINAL && DIGIT.test(after)) return false;
  return before === " " || isWide(before) || isWide(after);
}

export function endsClause(character: string | undefined): boolean {
  return character === " " || (character !== undefined && NEVER_STARTS_LINE.has(character));
}

/** Whether a line has no more than a word, as 四成 and 30秒 are, and the punctuation after it. */
export function isShort(line: readonly string[]): boolean {
  return line.filter((character) => !NEVER_STARTS_LINE.has(character)).length <= LONGEST_WORD;
}

/** Whether a line has nothing but one Chinese character and the punctuation after it. */
export function isLonely([first, ...others]: readonly string[]): boolean {
  return first !== undefined && isWide(first) && others.every((character) => NEVER_STARTS_LINE.has(character));
}
