import { IconManager } from "@/core/resources/IconManager";
import { Group, type GroupProps } from "@/engine";
import { BonesData } from "../bones/BonesData";
import { BonesDisplay } from "../bones/BonesDisplay";

const SIZE = 120;

/** What a tap on the seal does, as its animations are called: activate, advance, break through, gain a star, take or wish. */
export type SealWord = "jihuo" | "jinjie" | "tupo" | "shengxing" | "lingqu" | "zhaohuan";

/** A golden seal that beckons over a figure while there is something to do. Without a word it is gone. */
export class BeckoningSeal extends Group {
  private readonly bones = this.addChild(new BonesDisplay().set({ x: SIZE / 2, y: SIZE / 2 }));
  private shownWord: SealWord | undefined;

  constructor() {
    super();
    this.set({ width: SIZE, height: SIZE, touchThrough: false, touchChildren: false, visible: false });
  }

  get word(): SealWord | undefined {
    return this.shownWord;
  }

  set word(word: SealWord | undefined) {
    if (word === this.shownWord) return;
    this.shownWord = word;
    this.visible = word !== undefined;
    if (!word) return;
    this.bones.source = IconManager.getBonesByName(BonesData.GENERAL_BUTTON);
    this.bones.play(word);
  }
}

export const beckoningSeal = (props?: GroupProps): BeckoningSeal => new BeckoningSeal().set({ ...props });
