/** Signs that show nothing or turn round what follows, except for those that join and colour an emoji. */
const UNSEEN =
  /(?!(?<=\p{Extended_Pictographic}|\p{Emoji_Modifier}|\ufe0f)(?:\u200d|\ufe0f))\p{Default_Ignorable_Code_Point}/gu;
const BREAKS = /[\p{Cc}\p{Zl}\p{Zp}]+/gu;

/** What others see of a text that somebody has typed, so that no name looks empty or like another's. */
export const seenText = (typed: string): string => typed.replace(UNSEEN, "");

/** The same for a text of one line, which no break may push out of its place. */
export const seenLine = (typed: string): string => seenText(typed).replace(BREAKS, " ");
