/*
 * Shows short texts in a single reused view, which is put on the top layer for each tip and taken
 * off when its tween ends. It lets touches through, so play goes on beneath it.
 */
import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import type { MessageTip } from "@/core/ui/msgTip";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { singleton } from "@/core/utils/singleton";
import { Ease, type PartsOf, Tween } from "@/engine";
import { messageTipSkin } from "./MessageTipManager.skin";

const FADE_MS = 150;
const READING_MS = 1000;
/**
 * Heights within the skin's box: the banner rises 50 as it fades in and 50 more as it fades out.
 */
const Y = { entering: 80, resting: 30, leaving: -20 };

/** The one-line tip that floats up in the middle of the screen. A new one takes the place of the last. */
export class MessageTipManager extends BaseUI<PartsOf<typeof messageTipSkin>> implements MessageTip {
  static get instance(): MessageTipManager {
    return singleton(MessageTipManager);
  }

  constructor() {
    super("MessageTipManager", messageTipSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  show(text: string): void {
    // An empty text leaves a tip that is still showing alone.
    if (!text) return;
    const { contentGroup, msgTxt } = this.parts;
    msgTxt.richText = text;
    App.layer.addToLayer(this, Layer.Top);
    // Otherwise the last tip's tween would go on and take the new one off early.
    Tween.removeTweens(contentGroup);
    Tween.get(contentGroup.set({ y: Y.entering, alpha: 0 }))
      .to({ y: Y.resting, alpha: 1 }, FADE_MS, Ease.sineInOut)
      .wait(READING_MS)
      .to({ y: Y.leaving, alpha: 0 }, FADE_MS, Ease.sineIn)
      .call(() => this.removeFromParent());
  }
}
