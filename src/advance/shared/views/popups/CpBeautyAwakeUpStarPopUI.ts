/*
 * Announces an awakening by setting the level before beside the level reached, with the attributes
 * of both. `preData` fills the parts from the row and the new level; the pop-up then closes by its
 * button or by itself after the set seconds.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { closesAfter } from "@/widgets/kit/closesAfter";
import { levelAttrs } from "../../rules/cardAttrs";
import { stepPopSkin } from "./BaseAdvanceSkillTip.skin";

const STAYS_SECONDS = 8;

/**
 * Level 0 is a card with all its stars and no awakening, so the first awakening reads from the
 * all-stars text to level 1.
 */
const levelText = (level: number): string =>
  level > 0
    ? Language.getString("advance_awake_level", StringUtil.getNumString(level))
    : Language.getString("advance_all_stars");

/** Announces that a card of any system has awakened once more, and what that adds. */
export class CpBeautyAwakeUpStarPopUI extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  constructor() {
    super("CpBeautyAwakeUpStarPopUI", stepPopSkin);
  }

  /** @param awakening The row of the card's awakening. */
  override preData(awakening: UpgradeTemp, level: number): void {
    const { beforeLab, afterLab, attrs, skillGroup } = this.parts;
    this.title = Language.getString("advance_awake_done");
    beforeLab.text = levelText(level - 1);
    afterLab.text = levelText(level);
    attrs.compare(levelAttrs(awakening, level - 1), levelAttrs(awakening, level));
    // This skin has a section for skills, and an awakening has none to show here.
    skillGroup.visible = false;
  }

  protected override initEvent(): void {
    const { okBtn, closeTxt } = this.parts;
    this.onTap(okBtn, this.__closeBtnHandler);
    this.own(closesAfter(STAYS_SECONDS, closeTxt, () => this.__closeBtnHandler()));
  }
}
