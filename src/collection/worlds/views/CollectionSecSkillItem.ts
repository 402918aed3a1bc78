import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import type { SkillStar } from "../WorldState";
import { worldArt } from "../worldArt";
import { CollectionSecSkillDescPopUI } from "./CollectionSecSkillDescPopUI";

/** A star of a skill, dark until the skill has reached its grade. */
export class CollectionSecSkillItem extends SlotButton {
  constructor(star: SkillStar, curGrade: number) {
    super();
    const { masType, sonType, name = "" } = star.row;
    this.show(worldArt.icon(masType, sonType), name, curGrade >= star.needGrade);
    this.on("tap", () => App.ui.popup(null, CollectionSecSkillDescPopUI, null, star, curGrade));
  }
}
