import { Language } from "@/core/text/Language";
import { type Label, label, type Props } from "@/engine";
import { colors, fontFamilies, gradients, textSizes } from "./tokens";

/** What a piece with words takes: a text key, its props, both or neither. */
export type Worded<P> = [key?: string, props?: P] | [props: P];

export function splitWorded<P extends object>([first, second]: Worded<P>): [text: string, props: P | undefined] {
  if (typeof first === "object") return ["", first];
  return [first ? Language.getString(first) : "", second];
}

export const OUTLINE = { stroke: 2, strokeColor: colors.outline } as const;

/** The looks of text, as props for any label or text field. */
export const textStyles = {
  title: { size: textSizes.title, fontFamily: fontFamilies.title, bold: true, gradient: gradients.goldText },
  heading: { size: textSizes.heading, bold: true, textColor: colors.textGold },
  figure: { size: textSizes.large, bold: true, gradient: gradients.goldText },
  body: { size: textSizes.body, textColor: colors.text, lineSpacing: 6 },
  caption: { size: textSizes.caption, textColor: colors.textSoft, lineSpacing: 4 },
  hint: { size: textSizes.tiny, textColor: colors.textMuted, lineSpacing: 4 },
  value: { size: textSizes.body, bold: true, textColor: colors.text },
  gain: { size: textSizes.body, bold: true, textColor: colors.gain },
  warning: { size: textSizes.body, textColor: colors.warning, lineSpacing: 6 },
  outlined: { size: textSizes.caption, bold: true, textColor: colors.text, ...OUTLINE },
} as const satisfies Record<string, Props<Label>>;

/** Spread it into a label's props to keep it on one centred line, smaller if need be. */
export const ONE_LINE = { wordWrap: false, overflow: "shrink", textAlign: "center" } as const;

function styled(style: Props<Label>) {
  return (...worded: Worded<Props<Label>>): Label => {
    const [richText, props] = splitWorded(worded);
    return label({ ...style, richText, ...props });
  };
}

/** A screen's name, in gold serifs. */
export const title = styled(textStyles.title);
export const popupTitle = styled({ ...textStyles.title, ...ONE_LINE, size: 26, maxWidth: 240 });
export const heading = styled(textStyles.heading);
/** The one large number of a screen, such as power. */
export const figure = styled(textStyles.figure);
export const bodyText = styled(textStyles.body);
export const caption = styled(textStyles.caption);
/** Small print. */
export const hint = styled(textStyles.hint);
export const valueText = styled(textStyles.value);
export const gainText = styled(textStyles.gain);
export const warningText = styled(textStyles.warning);
/** Readable over the map and over pictures. */
export const outlinedText = styled(textStyles.outlined);
/** The figures on a bar, whose fill may be as bright as they are. */
export const barText = styled({ ...textStyles.outlined, ...ONE_LINE, size: textSizes.tiny, stroke: 3 });
