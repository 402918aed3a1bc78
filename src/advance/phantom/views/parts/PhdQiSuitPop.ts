/*
 * Shows what a suit gives at each grade and lets the player raise it. updateView makes two lists
 * from the same run of grades, one of attributes and one of talents, then sets the button, the
 * stamp and the red point from the current grade. A tap on the button goes to raise, which asks
 * for the verdict and sends the request.
 */
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { list, type PartsOf, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, heading, insetPanel, primaryButton, spacing, stamp } from "@/widgets/theme";
import { PhantomGodMsgProxy } from "../../PhantomGodMsgProxy";
import { PART_EVENTS } from "../../phantomEvents";
import { PhantomOp, PhantomType } from "../../protocol";
import { PhdQiSuitAttrItem } from "./PhdQiSuitAttrItem";
import { PhdQiSuitTalentItem } from "./PhdQiSuitTalentItem";

const suitPopSkin = skin("PhdQiSuitPop", () => {
  const attrList = list({ renderer: PhdQiSuitAttrItem, gap: spacing.xs });
  const talentList = list({ renderer: PhdQiSuitTalentItem, gap: spacing.sm });
  const upBtn = primaryButton("phantom_suit_up");
  const maxImg = stamp("public014", "jade");
  const frameGroup = popGroup(
    "phantom_suit",
    insetPanel(heading("basetip1"), attrList),
    insetPanel(heading("phantom_suit_talents"), talentList),
    footer(upBtn, maxImg),
  );
  return { root: frameGroup, parts: { frameGroup, attrList, talentList, upBtn, maxImg } };
});

/** What a suit gives at each of its grades. It rises once all its parts have gone ahead. */
export class PhdQiSuitPop extends RefreshingPop<PartsOf<typeof suitPopSkin>, [suit: number]> {
  constructor() {
    super("PhdQiSuitPop", suitPopSkin);
  }

  protected override eventsOf() {
    return PART_EVENTS;
  }

  protected override initEvent(): void {
    // withParams passes on the suit the pop was opened with, so raise can stay a plain function.
    this.onTap(this.parts.upBtn, () => this.withParams(raise));
  }

  protected override updateView(suit: number): void {
    const row = rowOf(PhantomType.suit, suit);
    if (!row) return;
    const { attrList, talentList, upBtn, maxImg } = this.parts;
    const { god } = App.phd;
    const current = god.getSuitGrade(suit);
    // Grades count from 1: a maxgrade of 3 gives 1, 2, 3.
    const grades = Array.from({ length: row.maxgrade }, (_, index) => index + 1);
    // Here grade is a flag, not a level: with the suit at 2, the rows for 1, 2 and 3 get 1, 1 and
    // 0.
    attrList.items = grades.map((grade) => ({
      tier: grade,
      attr: attrText(levelAttrs(row, grade)),
      grade: Number(current >= grade),
    }));
    // The talents' ids follow on from the row's skillid: a base of 100 gives 101 for grade 1 and
    // 103 for grade 3.
    talentList.items = grades.map((star) => ({ skillId: (row.skillid ?? 0) + star, suittype: suit, star }));
    upBtn.visible = current < row.maxgrade;
    // Tied to the button, so that exactly one of the two is shown.
    maxImg.visible = !upBtn.visible;
    showRedPoint(upBtn, god.suit(suit).ok);
  }
}

function raise(suit: number): void {
  // The verdict is asked for at the tap, not kept from the last draw. The effect starts along with
  // the request, without waiting for an answer.
  actOn(App.phd.god.suit(suit), () => {
    SuccessTips.playEffect(SuccessTips.jinjie);
    PhantomGodMsgProxy.sendPhantom(PhantomOp.Suit, suit);
  });
}
