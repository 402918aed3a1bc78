/*
 * Lays out the pictures and labels that buttons and tabs are made of. Each skin is a builder that
 * returns a root, the named parts a control can reach and, for plates, what changes in each state.
 * Size presets and tones feed `plateSkin`, which the action and tab skins share; the link, round
 * and glyph skins have layouts of their own and no states. Labels and dots start without text or
 * source and are filled later through the parts.
 */
import { alter, CENTER, FILL, group, type Image, image, type Label, label, type Props, skin, spacer } from "@/engine";
import { DOT_CORNER, themeImage } from "./marks";
import { ONE_LINE, outlinedText, textStyles } from "./texts";
import { type ButtonTone, type ThemeArtName, themeArt } from "./themeArt";
import { colors, textSizes } from "./tokens";

interface PlateLook {
  art: ThemeArtName;
  textColor: number;
}

/**
 * `size` is the label's font size and `padding` its inset on the left and right. LARGE leaves 168
 * - 2 * 18 = 132 for the label before the button has to widen.
 */
interface PlateSize {
  /** A longer label widens the button, unless the button is given a width. */
  width: number;
  height: number;
  size: number;
  padding: number;
}

/** Fingers need about this much, however small the picture. */
const TOUCH_SIZE = 44;

const LARGE: PlateSize = { width: 168, height: 52, size: textSizes.heading, padding: 18 };
const SMALL: PlateSize = { width: 100, height: 40, size: 17, padding: 10 };
const TAB: PlateSize = { width: 100, height: 62, size: textSizes.heading, padding: 8 };
const SUB_TAB: PlateSize = { width: 96, height: 38, size: 17, padding: 12 };

/**
 * `gold` gives the art `button_gold` with the dark `textOnGold`. A tone added to `ButtonTone`
 * needs a colour here too, because the lookup has no fallback.
 */
function toned(tone: ButtonTone): PlateLook {
  const textColors = {
    gold: colors.textOnGold,
    jade: colors.white,
    red: colors.white,
    ink: colors.textSoft,
    grey: colors.textSoft,
  };
  return { art: `button_${tone}`, textColor: textColors[tone] };
}

/** A label on a plate, with a red dot for `icon`. `others` gives its look in further states. */
function plateSkin(name: string, metrics: PlateSize, look: PlateLook, others: Record<string, PlateLook>) {
  const { width, height, size, padding } = metrics;
  return skin(name, () => {
    const face = themeImage(look.art, FILL);
    const labelDisplay = label({
      ...ONE_LINE,
      left: padding,
      right: padding,
      verticalCenter: 0,
      size,
      bold: true,
      textColor: look.textColor,
    });
    const iconDisplay = image(DOT_CORNER);
    // Only the height is fixed; the spacer holds the width open at its minimum. The face comes
    // first so that the label and the dot lie above it.
    const mainGroup = group({ height }, spacer({ width }), face, labelDisplay, iconDisplay);
    // Turns each look into two changes on the face and label built just above. For a gold button,
    // `disabled` sets the face to `theme_button_grey_png` and the text to `textSoft`.
    const states = Object.entries(others).map(([state, { art, textColor }]) => {
      return [state, [alter(face, { source: themeArt(art) }), alter(labelDisplay, { textColor })]] as const;
    });
    return { root: mainGroup, parts: { mainGroup, labelDisplay, iconDisplay }, states: Object.fromEntries(states) };
  });
}

/**
 * Ink and grey share `textSoft`, so a quiet button changes only its plate picture when disabled.
 */
function actionSkin(name: string, metrics: PlateSize, tone: ButtonTone) {
  return plateSkin(name, metrics, toned(tone), { disabled: toned("grey") });
}

export const primaryButtonSkin = actionSkin("PrimaryButton", LARGE, "gold");
export const secondaryButtonSkin = actionSkin("SecondaryButton", LARGE, "jade");
export const dangerButtonSkin = actionSkin("DangerButton", LARGE, "red");
export const quietButtonSkin = actionSkin("QuietButton", LARGE, "ink");
export const smallPrimaryButtonSkin = actionSkin("SmallPrimaryButton", SMALL, "gold");
export const smallButtonSkin = actionSkin("SmallButton", SMALL, "jade");
export const smallDangerButtonSkin = actionSkin("SmallDangerButton", SMALL, "red");
export const smallQuietButtonSkin = actionSkin("SmallQuietButton", SMALL, "ink");

/** The tab skins suit a list's rows as well as toggle buttons. */
export const tabSkin = plateSkin("Tab", TAB, toned("ink"), { selected: toned("gold") });
/**
 * These pictures are not named `button_…`, so the looks are written out instead of coming from
 * `toned`.
 */
export const subTabSkin = plateSkin(
  "SubTab",
  SUB_TAB,
  { art: "subtab", textColor: colors.textSoft },
  { selected: { art: "subtab_selected", textColor: colors.white } },
);

export const linkButtonSkin = skin("LinkButton", () => {
  // The colour must follow the spread, or the body style's own text colour would win.
  const look: Props<Label> = { ...textStyles.body, textColor: colors.link, underline: true };
  const labelDisplay = label({ ...ONE_LINE, ...look, left: 6, right: 6, verticalCenter: 0 });
  const iconDisplay = image({ right: -10, top: -2 });
  return { root: group({ height: 36 }, labelDisplay, iconDisplay), parts: { labelDisplay, iconDisplay } };
});

/** A gold-rimmed medallion with a `picture` in it and its label across the lower rim. */
export const roundButtonSkin = skin("RoundButton", () => {
  const picture = image({ horizontalCenter: 0, top: 10, width: 42, height: 42 });
  // It reaches 4 beyond the medallion on both sides, so the words have 72 + 8 = 80 before they
  // shrink.
  const labelDisplay = outlinedText({ ...ONE_LINE, left: -4, right: -4, bottom: 0 });
  const iconDisplay = image({ right: 2, top: 0 });
  const disc = themeImage("round", { horizontalCenter: 0 });
  // The disc goes in first, as the picture and label must lie on top of it.
  const mainGroup = group({ width: 72, height: 74 }, disc, picture, labelDisplay, iconDisplay);
  return { root: mainGroup, parts: { mainGroup, picture, labelDisplay, iconDisplay } };
});

/** A button that is only a picture. */
export function glyphButtonSkin(art: ThemeArtName, width: number, height = width, props?: Props<Image>) {
  return skin("GlyphButton", () => {
    // `props` come last, so a caller can mirror the glyph or override its place and size.
    const glyph = themeImage(art, { ...CENTER, width, height, ...props });
    const iconDisplay = image({ right: -2, top: -2 });
    // The root grows to the touch size while the glyph keeps its own: a 36 by 36 glyph sits in a
    // 44 by 44 root with 4 free on each side. The dot hangs on the root's corner, not the glyph's.
    const root = group(
      { width: Math.max(width, TOUCH_SIZE), height: Math.max(height, TOUCH_SIZE) },
      glyph,
      iconDisplay,
    );
    return { root, parts: { iconDisplay } };
  });
}
