import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { BOOKS, type School } from "../protocol";

/** Whoever casts the skills of a school: the hero, or the god that he turns into. Until he does, he stands by. */
export class SkillCaster extends FigureBattleView {
  /** Dresses him, and begins to load his gesture. */
  prepare(school: School): void {
    if (school === BOOKS) {
      FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, this, HidePart.Mount);
    } else {
      const god = App.player.playerBattleVo.morph || rowOf(phantomSystem.types.card, 1)?.modulstr;
      this.updatePart(god ?? "", AvatarConsts.PART_BODY);
    }
    this.expect([AvatarConsts.ACTION_ATTACK_II], this._direction5);
  }
}
