/*
 * Provides the skins and builders for check boxes, radio buttons, sliders, progress bars and text
 * inputs. The choice controls and sliders share constant skins, whereas `progressBar` makes a new
 * skin on each call, because its tone, head and trail shape the layout. Builders apply the
 * caller's props last, so these override the defaults.
 */
import {
  alter,
  CENTER,
  CheckBox,
  type DisplayObject,
  FILL,
  type Group,
  type GroupProps,
  group,
  ProgressBar,
  type Props,
  row,
  Slider,
  type SliderParts,
  skin,
  TextInput,
} from "@/engine";
import { type ToggleProps, worded } from "./buttons";
import { themeImage } from "./marks";
import { barText, bodyText, splitWorded, textStyles, type Worded } from "./texts";
import type { BarTone, ThemeArtName } from "./themeArt";
import { colors, spacing } from "./tokens";

const BAR_WIDTH = 400;
/**
 * Keeps the fill off the track's edge: a labelled bar 22 high has a groove of 22 - 2 * 2 = 18, a
 * thin one of 12 has 8.
 */
const TRACK_RIM = 2;
const KNOB_SIZE = 30;
const DIMMED = 0.5;

function choiceSkin(name: string, box: ThemeArtName, chosen: ThemeArtName) {
  return skin(name, () => {
    // The mark is built hidden and shown by the `selected` state, while the box beneath it stays
    // as it is.
    const mark = themeImage(chosen, { ...CENTER, visible: false });
    const labelDisplay = bodyText({ wordWrap: false });
    const root = row({ height: 40, gap: spacing.sm }, group(themeImage(box), mark), labelDisplay);
    // The two states change different objects, so neither overwrites the other's value. Dimming
    // the root fades the label along with the box.
    const states = { selected: [alter(mark, { visible: true })], disabled: [alter(root, { alpha: DIMMED })] };
    return { root, parts: { labelDisplay }, states };
  });
}

export const checkBoxSkin = choiceSkin("CheckBox", "check", "tick");
export const radioSkin = choiceSkin("Radio", "radio", "radio_selected");

export function checkBox(...words: Worded<ToggleProps>): CheckBox {
  return worded(new CheckBox(checkBoxSkin), words);
}

/** Put several in a `ToggleButtonGroup`. */
export function radioButton(...words: Worded<ToggleProps>): CheckBox {
  return worded(new CheckBox(radioSkin), words);
}

/**
 * Only the track is stretched across the root; the highlight and thumb get no horizontal place
 * here. The root is 44 high around a knob of 30, which leaves 7 above and below it.
 */
export const sliderSkin = skin<SliderParts>("Slider", () => {
  const track = themeImage("thin_track", { left: 0, right: 0, verticalCenter: 0 });
  const trackHighlight = themeImage("thin_fill_gold", { verticalCenter: 0, height: 10 });
  const thumb = themeImage("knob", { verticalCenter: 0, width: KNOB_SIZE, height: KNOB_SIZE });
  const root = group({ width: 240, height: 44 }, track, trackHighlight, thumb);
  return { root, parts: { track, trackHighlight, thumb }, states: { disabled: [alter(root, { alpha: DIMMED })] } };
});

export function slider(props?: Omit<Props<Slider>, "skin">): Slider {
  return Object.assign(new Slider(sliderSkin), props);
}

/**
 * `head` is one object made by the caller, not built afresh inside the skin, so a skin with a head
 * suits a single bar.
 */
export function progressBarSkin(tone: BarTone, labelled = true, head?: DisplayObject, trailTone?: BarTone) {
  const gauge = labelled ? "" : "thin_";
  return skin("ProgressBar", () => {
    const place = { left: 0, top: 0, bottom: 0 };
    const fill = themeImage(`${gauge}fill_${tone}`, head ? FILL : place);
    // With a head, the thumb is a group that the fill covers, so the head is laid out against the
    // filled part. Without one, the fill itself is the thumb.
    const thumb = head ? group(place, fill, head) : fill;
    // A thin bar keeps its label, only hidden, so `labelDisplay` is a part in either case.
    const labelDisplay = barText({ ...CENTER, visible: labelled });
    const trail = trailTone && themeImage(`${gauge}fill_${trailTone}`, place);
    // The trail goes beneath the thumb, so it shows only where it reaches further than the fill.
    const fills = trail ? [trail, thumb] : [thumb];
    const groove = group({ left: TRACK_RIM, right: TRACK_RIM, top: TRACK_RIM, bottom: TRACK_RIM }, ...fills);
    const root = group(
      { width: BAR_WIDTH, height: labelled ? 22 : 12 },
      themeImage(`${gauge}track`, FILL),
      groove,
      labelDisplay,
    );
    return { root, parts: { thumb, labelDisplay, ...(trail && { trail }) } };
  });
}

export type ProgressBarProps = Omit<Props<ProgressBar>, "skin"> & {
  tone?: BarTone;
  /** False for a thin bar without figures. */
  labelled?: boolean;
  /** Travels with the fill, in which it is laid out. */
  head?: DisplayObject;
  /** What is lost stays visible in this colour for the `slideDuration`, as on the life of a boss. */
  trail?: BarTone;
};

export function progressBar({ tone = "jade", labelled, head, trail, ...props }: ProgressBarProps = {}): ProgressBar {
  // The four options taken out above shape the skin and never reach the bar as props. An omitted
  // `labelled` arrives as undefined, which makes the skin use its default of true.
  return Object.assign(new ProgressBar(progressBarSkin(tone, labelled, head, trail)), props);
}

/** The editable text alone, with the text of its key as the placeholder. Place it with `inputBox`. */
export function textInput(...words: Worded<Props<TextInput>>): TextInput {
  const [placeholder, props] = splitWorded(words);
  // The body look comes first, so both the placeholder settings and the caller's props can
  // override it.
  return Object.assign(new TextInput(), textStyles.body, { placeholder, placeholderColor: colors.textMuted }, props);
}

/** The well around a text input. */
export function inputBox(input: TextInput, props?: GroupProps): Group {
  // `multiline` is read once, so set it before this call; a later change does not resize the well.
  // A multiline box of 120 leaves 120 - 2 * 10 = 100 for the text.
  const inset = input.multiline ? 10 : 0;
  // Replaces any edges the input was given before.
  input.set({ left: spacing.md, right: spacing.md, top: inset, bottom: inset });
  return group({ height: input.multiline ? 120 : 44, ...props }, themeImage("input", FILL), input);
}
