import { StaticData } from "@/core/config/StaticData";
import { type DisplayObject, Ease, type Label, random, Tween } from "@/engine";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** What the goddesses say, by the id of their row. */
    AVATARCHAT: Readonly<Record<number, readonly string[]>>;
  }
}

const SMALL = 0.3;
const GROW_MS = 500;
const STAY_MS = 4500;

/** Lets a goddess say one of her lines, until it fades or she is asked again. */
export function speak(speaker: number, bubble: DisplayObject, words: Label): void {
  words.text = random.pick(StaticData.AVATARCHAT?.[speaker] ?? []) ?? "";
  Tween.removeTweens(bubble);
  Tween.get(bubble.set({ visible: words.text !== "", scaleX: SMALL, scaleY: SMALL }))
    .to({ scaleX: 1, scaleY: 1 }, GROW_MS, Ease.quadOut)
    .wait(STAY_MS)
    .call(() => bubble.set({ visible: false }));
}
