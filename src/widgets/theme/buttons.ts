/*
 * Turns skins into functions that create ready buttons. `action`, `tab` and `glyph` each take a
 * skin once and return a builder, and every call of that builder makes a new control on the shared
 * skin. Buttons with words pass through `worded`, which looks up the text key and then applies the
 * props; glyph buttons take props alone.
 */
import { Button, type ButtonParts, type PartsOf, type Props, type Skin, ToggleButton } from "@/engine";
import {
  dangerButtonSkin,
  glyphButtonSkin,
  linkButtonSkin,
  primaryButtonSkin,
  quietButtonSkin,
  roundButtonSkin,
  secondaryButtonSkin,
  smallButtonSkin,
  smallDangerButtonSkin,
  smallPrimaryButtonSkin,
  smallQuietButtonSkin,
  subTabSkin,
  tabSkin,
} from "./buttonSkins";
import { splitWorded, type Worded } from "./texts";

/**
 * `skin` is left out because the builders pass it to the constructor themselves.
 */
export type ButtonProps = Omit<Props<Button>, "skin">;
export type ToggleProps = Omit<Props<ToggleButton>, "skin">;

/** Gives a new button the text of its key, and its props. */
export function worded<B extends { label: string }, P extends object>(control: B, words: Worded<P>): B {
  const [label, props] = splitWorded(words);
  // Props are applied after the label, so a `label` among them replaces the text of the key.
  // Missing props are ignored, and the same control is handed back.
  return Object.assign(control, { label }, props);
}

/**
 * `P` carries the skin's parts through to the button, so `parts` stays typed for the caller.
 */
function action<P extends ButtonParts>(skin: Skin<P>) {
  return (...words: Worded<ButtonProps>): Button<P> => worded(new Button<P>(skin), words);
}

function tab<P extends ButtonParts>(skin: Skin<P>) {
  return (...words: Worded<ToggleProps>): ToggleButton<P> => worded(new ToggleButton<P>(skin), words);
}

/**
 * The caller's props override the defaults one by one: `popupCloseButton({ top: 4 })` keeps
 * `right: 9`.
 */
function glyph(skin: Skin<ButtonParts>, defaults?: ButtonProps) {
  return (props?: ButtonProps): Button => Object.assign(new Button(skin), defaults, props);
}

/** Gold: the one main action of a screen. */
export const primaryButton = action(primaryButtonSkin);
export const secondaryButton = action(secondaryButtonSkin);
/** For what cannot be undone. */
export const dangerButton = action(dangerButtonSkin);
/** For backing out. */
export const quietButton = action(quietButtonSkin);
export const smallPrimaryButton = action(smallPrimaryButtonSkin);
export const smallButton = action(smallButtonSkin);
export const smallDangerButton = action(smallDangerButtonSkin);
export const smallQuietButton = action(smallQuietButtonSkin);
export const linkButton = action(linkButtonSkin);

export const tabButton = tab(tabSkin);
export const subTabButton = tab(subTabSkin);

export const closeButton = glyph(glyphButtonSkin("round_close", 60));
/** Sits at the right end of a pop-up's title band. */
export const popupCloseButton = glyph(glyphButtonSkin("round_close", 38), { right: 9, top: 8 });
export const backButton = glyph(glyphButtonSkin("round_back", 60));
/**
 * At 36 these are smaller than the touch size, so each takes up 44 by 44 in a layout.
 */
export const helpButton = glyph(glyphButtonSkin("round_help", 36));
export const plusButton = glyph(glyphButtonSkin("round_plus", 36));
export const minusButton = glyph(glyphButtonSkin("round_minus", 36));
/**
 * Mirrors the picture of `nextButton`, so one chevron serves both directions. Both are 28 wide but
 * take up 44.
 */
export const previousButton = glyph(glyphButtonSkin("chevron", 28, 44, { scaleX: -1 }));
export const nextButton = glyph(glyphButtonSkin("chevron", 28, 44));

/** A medallion that shows `picture`. As on every button, `icon` is the red dot. */
export function roundButton(picture: string, ...words: Worded<ButtonProps>): Button<PartsOf<typeof roundButtonSkin>> {
  const button = worded(new Button<PartsOf<typeof roundButtonSkin>>(roundButtonSkin), words);
  // The picture is a part of the skin and not a button property, so it can be set only once the
  // button exists. It is used as the source unchanged: pass a full resource name, not a
  // `ThemeArtName`.
  button.parts.picture.source = picture;
  return button;
}
