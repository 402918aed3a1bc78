/*
 * Puts an effect of running lights on a themed button and keeps it fitted as the button is
 * resized. One entry of `LIT_BUTTONS` gives the effect's key and the button's starting size;
 * playing starts once the children are created, and each layout pass scales the effect against
 * that entry. Hiding goes through `visible` and disabling through `alpha`, so neither overwrites
 * the other.
 */
import { Button, type PartsOf, type Props, type Size } from "@/engine";
import { MovieEffect } from "../effects/MovieEffect";
import { primaryButtonSkin, smallPrimaryButtonSkin, type Worded, worded } from "../theme";
import { LIT_BUTTONS } from "../widgetEffects";

/**
 * The size at which the effect runs unscaled. `arrangeContent` divides by both figures, so neither
 * may be 0.
 */
interface Lights extends Size {
  key: string;
}

/** A gold button round which lights run, whatever size it is given. */
class LitButton extends Button<PartsOf<typeof primaryButtonSkin>> {
  private readonly effect = new MovieEffect();

  constructor(
    private readonly lights: Lights,
    skin = primaryButtonSkin,
  ) {
    super(skin);
    this.width = lights.width;
    this.height = lights.height;
    const { mainGroup, iconDisplay } = this.parts;
    // Taking the index of `iconDisplay` puts the lights just beneath the icon.
    mainGroup.addChildAt(this.effect.set({ includeInLayout: false }), mainGroup.getChildIndex(iconDisplay));
  }

  get effVisible(): boolean {
    return this.effect.visible;
  }

  set effVisible(visible: boolean) {
    this.effect.visible = visible;
  }

  showEff(): void {
    this.effVisible = true;
  }

  hideEff(): void {
    this.effVisible = false;
  }

  /** They call for a tap, so a disabled button has none. */
  override invalidateState(): void {
    super.invalidateState();
    // The skin asks for its state before the lights are there.
    this.effect?.set({ alpha: this.enabled ? 1 : 0 });
  }

  protected override childrenCreated(): void {
    this.effect.play(this.lights.key);
  }

  protected override arrangeContent(size: Size): Size {
    const { width, height } = size;
    // With lights of 200 by 50, a button of 300 by 50 gets x 150, y 25, scaleX 1.5 and scaleY 1.
    this.effect.set({
      x: width / 2,
      y: height / 2,
      scaleX: width / this.lights.width,
      scaleY: height / this.lights.height,
    });
    return super.arrangeContent(size);
  }
}

export class SimpleEffectBtn extends LitButton {
  constructor() {
    super(LIT_BUTTONS.medium);
  }
}

export class SimpleEffectBtn2 extends LitButton {
  constructor() {
    super(LIT_BUTTONS.small, smallPrimaryButtonSkin);
  }
}

export class SimpleEffectBtn4 extends LitButton {
  constructor() {
    super(LIT_BUTTONS.wide);
  }
}

/**
 * `B` is inferred from the class, so each builder returns its own kind of button.
 */
function litButton<B extends LitButton>(Kind: new () => B) {
  return (...words: Worded<Omit<Props<LitButton>, "skin">>): B => worded(new Kind(), words);
}

export const effectButton = litButton(SimpleEffectBtn);
export const smallEffectButton = litButton(SimpleEffectBtn2);
export const wideEffectButton = litButton(SimpleEffectBtn4);
