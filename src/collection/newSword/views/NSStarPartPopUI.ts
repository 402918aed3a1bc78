/*
 * Builds the popup content for one part of a sword: its icon, star and attributes, the owning
 * sword's skill, the state of the sibling parts and the next star step. The description starts
 * from the part's row, finds the sword through it and reads stars and counts from App.ns. Three
 * helpers turn the same state into coloured text. No state is kept here, so a change shows up when
 * the content is described again, for which the sword events are handed to the base class.
 */
import { attrText } from "@/advance/shared/attrText";
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { cssColor } from "@/widgets/theme";
import { SWORD_EVENTS } from "../NewSwordManager";
import { NewSwordMsgProxy } from "../NewSwordMsgProxy";
import { skillOfSword } from "../NewSwordState";
import { SwordType } from "../protocol";
import { nSPartStarCostFunc } from "../swordCurves";
import { swordSkillText } from "../swordSkill";

/**
 * Colour of a sibling part that does not yet have the star its sword needs.
 */
const UNMET = 0x989898;

/** A part of a sword with its next star, and how far the others have come. */
export class NSStarPartPopUI extends BaseSkillTipPopUI<[part: number]> {
  constructor() {
    super("NSStarPartPopUI");
  }

  protected override eventsOf() {
    return SWORD_EVENTS;
  }

  protected override describe(part: number): SkillTip {
    const { ns } = App;
    const row = rowOf(SwordType.StarPart, part);
    // The p1 of a part's row names the sword it belongs to. Without a row this becomes NaN, which
    // is why the lookups below use optional access and fallbacks.
    const sword = Number(row?.p1);
    const swordRow = rowOf(SwordType.Star, sword);
    const star = ns.getStarPartGrade(part);
    const item = row ? costOf(row).tid : 0;
    // Testing the row here also narrows its type, so the cost and the step below can use it
    // without another check. At maxgrade this turns false, and both the progress and the step are
    // left out.
    const grows = row !== undefined && star < row.maxgrade;
    // The cost is worked out from the star the part has now, not from the one it will reach.
    const need = grows ? nSPartStarCostFunc(row, star) : 0;
    return {
      titleKey: "ns_part",
      icon: IconManager.getGoodsIconSrc(item),
      name: row?.name ?? "",
      quality: row?.qua,
      note: star > 0 ? undefined : Language.getString("advance_inactive"),
      worth: { stars: star || undefined, power: powerOf(ns.partAttrs(part, Math.max(1, star))) },
      atTop: !grows,
      blocks: [
        ["ns_4", dimmedUnless(star > 0, attrText(ns.partAttrs(part, Math.max(1, star))))],
        ["ns_sword_skill", skillOf(sword)],
      ],
      passivesKey: "ns_suit",
      passives: swordRow && [suitTitle(swordRow), ...ns.getStarPartSubVec(sword).map((each) => partLine(each, sword))],
      progress: grows
        ? { fed: App.goods.getCountByTId(item), need, label: Language.getString("shikigami161") }
        : undefined,
      upStep: grows
        ? {
            labelKey: star > 0 ? "sets_star_up" : "public012",
            cost: { tid: item, count: need },
            verdict: ns.partVerdict(part),
            send: () => NewSwordMsgProxy.partStar(sword, part),
          }
        : undefined,
    };
  }
}

/** What the sword's skill is called and does, and what teaches it. */
function skillOf(sword: number): string {
  // A sword without a star has not learnt its skill: the text is then dimmed and its name is
  // followed by the condition in brackets.
  const isLearnt = App.ns.getStarGrade(sword) > 0;
  const name = skillOfSword(sword)?.name ?? "";
  const condition = Language.getString("ns_19", rowOf(SwordType.Star, sword)?.name ?? "");
  return dimmedUnless(isLearnt, `${isLearnt ? name : `${name}（${condition}）`}\n${swordSkillText(sword)}`);
}

/** How many parts are ready for the sword's next star. */
function suitTitle({ sonType, name = "", maxgrade }: UpgradeTemp): string {
  const { ns } = App;
  const star = ns.getStarGrade(sonType);
  // At the highest star there is nothing left to count, so the title gives just the name and the
  // star.
  if (star >= maxgrade) return Language.getString("ns_20", name, star);
  const [ready, all] = [ns.getStarGradePro(sonType), ns.getStarPartSubVec(sonType).length];
  const progress = [cssColor(ready >= all ? Color.C : Color.D), ready, all] as const;
  // A sword without a star gets a text with no target star. With 2 stars the other text is given
  // 3, the star being worked towards.
  return star === 0
    ? Language.getString("ns_16", name, ...progress)
    : Language.getString("ns_17", name, star + 1, ...progress);
}

function partLine(part: number, sword: number): string {
  const { name = "", maxgrade = 0 } = rowOf(SwordType.StarPart, part) ?? {};
  const star = App.ns.getStarPartGrade(part);
  const swordStar = App.ns.getStarGrade(sword);
  // A part is ready when it is ahead of its sword: with the sword at 2, a part at 3 counts and one
  // at 2 does not. A part at maxgrade cannot get ahead of a full sword, so it counts as well.
  const isReady = star === maxgrade || star > swordStar;
  const shown = swordStar === maxgrade ? maxgrade : Math.max(1, star);
  return Language.getString("ns_18", cssColor(isReady ? Color.C : UNMET), shown, name);
}
