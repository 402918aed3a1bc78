/*
 * Fills the shared skill tip for one qi part. describe reads the part's star, derives the tier
 * from it, compares that with the grade of the suit, and returns the fields of the tip. Two
 * helpers build the seal lines and the count of parts that have reached the tier. The step up
 * carries its cost, its verdict and the callback that sends the request.
 */
import { attrText } from "@/advance/shared/attrText";
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { ComConst } from "@/core/utils/ComConst";
import { StringUtil } from "@/core/utils/StringUtil";
import { PhantomGodMsgProxy } from "../../PhantomGodMsgProxy";
import { PARTS_PER_SUIT, partsOfSuit, starsWithinTier, tierOf } from "../../PhantomState";
import { partEffect, phantomIcons } from "../../phantomArt";
import { PART_EVENTS } from "../../phantomEvents";
import { PhantomOp, PhantomType } from "../../protocol";

/** One qi part: its attributes, its seals, how far its suit has come, and its next star. */
export class PhdQiPartTips extends BaseSkillTipPopUI<[part: number, suit: number, index: number]> {
  constructor() {
    super("PhdQiPartTips");
  }

  protected override eventsOf() {
    return PART_EVENTS;
  }

  protected override describe(part: number, suit: number, index: number): SkillTip {
    const { god } = App.phd;
    const row = rowOf(PhantomType.part, part);
    const star = god.getPartStar(part);
    const tier = tierOf(star);
    // A part at tier 0 previews grade 1 of the suit, so this is at least 1.
    const suitGrade = Math.max(1, tier);
    // The suit's bonus is awake only when the suit itself has been raised this far; the part's own
    // tier is not enough.
    const isAwake = god.getSuitGrade(suit) >= suitGrade;
    const suitAttrs = attrText(levelAttrs(rowOf(PhantomType.suit, suit), suitGrade)).replaceAll("\n", "  ");
    // A missing row gives a maximum of 0, so the part counts as at its top and offers no step up.
    const atTop = star >= (row?.maxgrade ?? 0);
    const send = () => {
      PhantomGodMsgProxy.sendPhantom(PhantomOp.Part, part);
      showTip("imm23");
    };
    // At star 0 the tip shows the attributes of star 1 as a preview, and a note in place of stars
    // and power.
    return {
      titleKey: "phantom_part",
      icon: phantomIcons.getPartIcon(index + 1),
      iconEffect: tier > 0 ? partEffect(tier) : undefined,
      name: Language.getString("store164", row?.name ?? "", tier),
      note: star > 0 ? undefined : Language.getString("public010"),
      worth:
        row && star > 0 ? { stars: starsWithinTier(star), power: powerOf(sumAttrs(god.partAttrs(row))) } : undefined,
      atTop,
      blocks: [
        ["basetip1", attrText(levelAttrs(row, Math.max(1, star)))],
        ["shikigami140", sealText(row?.attrid2, tier)],
      ],
      details: [suitProgress(suit, suitGrade, isAwake)],
      passivesKey: "saft3",
      passives: [dimmedUnless(isAwake, `${Language.getString("children45", suitGrade)}  ${suitAttrs}`)],
      upStep: atTop
        ? undefined
        : { labelKey: "public086", cost: god.partCost(part), verdict: god.part(part, suit), send },
    };
  }
}

/** Each tier breaks one more seal. */
function sealText(attrid2 = 0, tier: number): string {
  // The seals' text sits in the template one past attrid2; a missing template or text gives no
  // lines.
  const seals = TemplateManager.getAttriTempsById(attrid2 + 1)?.desc?.split(ComConst.SPL2) ?? [];
  // At tier 2 the first two seals get the text of a broken one, and the third is told it needs
  // tier 3.
  const lines = seals.map((seal, index) =>
    tier > index ? Language.getString("phantom08", seal) : Language.getString("phantom010", seal, index + 1),
  );
  return lines.join("\n");
}

function suitProgress(suit: number, tier: number, isAwake: boolean) {
  const parts = partsOfSuit(rowOf(PhantomType.suit, suit));
  // With tier 2 asked and parts at tiers 3, 2 and 1, two are ready.
  const ready = parts.filter((part) => tierOf(App.phd.god.getPartStar(part)) >= tier).length;
  // The colour follows the suit's grade, not the count: a full count keeps Color.D until the suit
  // is raised.
  const count = StringUtil.addColor(`${ready}/${PARTS_PER_SUIT}`, isAwake ? Color.C : Color.D);
  return { desc: Language.getString("phantom05", tier), value: count };
}
