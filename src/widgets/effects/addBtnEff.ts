/*
 * Puts a strip effect into the button's `mainGroup` part, or into the button itself where there is
 * none, and refits it as that face resizes.
 */
import { App } from "@/core/App";
import { Container } from "@/engine";
import { EffectData } from "./EffectData";
import type { MeanEffect } from "./MeanEffect";

const INSET_X = 8;
const OVERHANG_Y = 9;
const CHILD_INDEX = 2;

/** Lays the looping sheen over a button, fitted to its face. It is disposed with the button. */
export function addBtnEff(button: Container & { parts?: object }): MeanEffect {
  const mainGroup: unknown = button.parts && Reflect.get(button.parts, "mainGroup");
  const face = mainGroup instanceof Container ? mainGroup : button;
  const effect = App.uiEffFactory.getUIEffect(EffectData.CHONGZHI);
  effect.set({ x: INSET_X, y: -OVERHANG_Y, includeInLayout: false });
  const cover = () => {
    // A face of 100 by 40 gets a strip of 84 by 58.
    effect.setBmpWidth(face.width - 2 * INSET_X);
    effect.setBmpHeight(face.height + 2 * OVERHANG_Y);
  };
  cover();
  face.on("resize", cover, effect);
  // The listener sits on the face, so an effect disposed earlier has to take it off.
  effect.own(() => face.off("resize", cover, effect));
  return face.addChildAt(effect, CHILD_INDEX);
}
