/*
 * Lists the big skill of every soul and, beneath, offers the next level of the one soul the pop-up
 * was opened for. A tap on the button passes that soul's index to raise, which sends the request
 * if the rules allow it. The ring events listed in eventsOf are what the pop-up refreshes on, so
 * the button, the condition and the list follow the new state.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { column, list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, primaryButton, spacing, stamp } from "@/widgets/theme";
import { bigSkillRow, ringBagOf, soulIndexes } from "../../rules/RingRules";
import { SoulMsgProxy } from "../../SoulMsgProxy";
import { RING_EVENTS } from "../../soulEvents";
import { metColor } from "../metColor";
import { SoulViewSkillTipsItem } from "./SoulViewSkillTipsItem";

const bigSkillPopSkin = skin("SoulBigSkillPop", () => {
  const skillList = list({ renderer: SoulViewSkillTipsItem, gap: spacing.sm });
  const conditionTxt = bodyText({ textAlign: "center" });
  const upStepBtn = primaryButton();
  const stepGroup = column({ gap: spacing.md }, conditionTxt, footer(upStepBtn));
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup("soul_big_skill", skillList, stepGroup, maxImg);
  return { root: frameGroup, parts: { frameGroup, skillList, conditionTxt, upStepBtn, stepGroup, maxImg } };
});

/** The big skills of all souls, and the next level of one. */
export class SoulBigSkillPop extends RefreshingPop<PartsOf<typeof bigSkillPopSkin>, [soulIndex: number]> {
  constructor() {
    super("SoulBigSkillPop", bigSkillPopSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.upStepBtn, () => this.withParams(raise));
  }

  protected override eventsOf() {
    return RING_EVENTS;
  }

  protected override updateView(index: number): void {
    const { skillList, conditionTxt, upStepBtn, stepGroup, maxImg } = this.parts;
    const { rings } = App.soul;
    // Without a row the top level counts as 0, so the maximum stamp shows in place of the button.
    const { name = "", maxgrade = 0 } = bigSkillRow(index) ?? {};
    const level = rings.soulbSkilllv(index + 1);
    // Called here only for its verdict, on every update, so raiseBigSkill must not change anything
    // by itself. The request is sent from raise.
    const { ok } = rings.raiseBigSkill(index);
    const fusions = [rings.getSoulFuseTimes(index), rings.fusionsForNextLevel(index)];
    // The rows take soul numbers from 1, while this pop-up works with indexes from 0: index 0
    // becomes number 1.
    skillList.items = soulIndexes().map((each) => each + 1);
    // Exactly one of the two shows: level 2 of 5 leaves the button, and level 5 of 5 the stamp.
    stepGroup.visible = level < maxgrade;
    maxImg.visible = !stepGroup.visible;
    conditionTxt.richText = Language.getString("soul_fusions", name, metColor(ok), ...fusions);
    upStepBtn.label = Language.getString(level > 0 ? "advance_skill_up" : "public012");
    showRedPoint(upStepBtn, ok);
  }
}

/**
 * The verdict is taken afresh at the tap, and the message names the soul by its bag, not by its
 * index.
 */
function raise(index: number): void {
  actOn(App.soul.rings.raiseBigSkill(index), () => SoulMsgProxy.sendBigSkill(ringBagOf(index)));
}
