/*
 * Offers the two kinds of birth side by side, each with its possible children, its cost and a
 * button. The costs are set once when the popup gets its data, while lists and red dots are
 * renewed on the events of `App.child`. A tap asks for the verdict afresh and sends the request
 * through ChildMsgProxy.
 */
import type { CardId } from "@/advance/shared/rules/lightRules";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { CardTile } from "@/advance/shared/views/cards/CardTile";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { caption, footer, heading, insetPanel, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { ChildMsgProxy } from "../../model/ChildMsgProxy";
import { BirthKind } from "../../model/protocol";
import { birthCost, bornOf } from "../../model/rules";

/**
 * The function uses `bornList`, a constant defined further down, so it must not run before the
 * module has finished loading.
 */
const birthPopSkin = skin("ChildBirthPop", () => {
  const [normalList, seniorList] = [bornList(), bornList()];
  const [normalCost, seniorCost] = [costLine(), costLine()];
  const normalBtn = secondaryButton("child_birth");
  const seniorBtn = primaryButton("child_birth");
  const frameGroup = popGroup(
    "child_birth",
    { width: 500 },
    caption("child_birth_hint", { textAlign: "center" }),
    insetPanel(heading("child_birth_normal"), normalList, normalCost, footer(normalBtn)),
    insetPanel(heading("child_birth_senior"), seniorList, seniorCost, footer(seniorBtn)),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, normalList, seniorList, normalCost, seniorCost, normalBtn, seniorBtn },
  };
});

/** Names the child, as the page itself is where it comes from. */
class BornTile extends CardTile {
  /**
   * Set after the parent's own work, so that the name is what stays in the label; a card without a
   * row gets an empty one.
   */
  protected override dataChanged(card: CardId): void {
    super.dataChanged(card);
    this.parts.sourceLab.text = rowOf(card.masType, card.sonType)?.name ?? "";
  }
}

const bornList = () => list({ renderer: BornTile, horizontal: true, gap: spacing.xl, alignSelf: "center" });

/** The two kinds of birth, with the children that each may bring. */
export class ChildBirthPop extends BasePopFrame<PartsOf<typeof birthPopSkin>> {
  /**
   * Both buttons go through this one guard, so a birth of either kind counts for the other.
   */
  private readonly guard = new TapGuard();

  constructor() {
    super("ChildBirthPop", birthPopSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.normalBtn, () => this.bear(BirthKind.Normal));
    this.onTap(this.parts.seniorBtn, () => this.bear(BirthKind.Senior));
    this.refreshOn(App.child.events, this.updateView);
  }

  /**
   * `birthCost` takes the entry at kind minus 1, so Normal (1) shows the first cost of the config
   * and Senior (2) the second. A missing entry leaves the cost undefined.
   */
  protected override initData(): void {
    this.parts.normalCost.cost = birthCost(BirthKind.Normal);
    this.parts.seniorCost.cost = birthCost(BirthKind.Senior);
    this.updateView();
  }

  /**
   * The dots rest on the same verdict that `bear` acts on, so dot and tap agree.
   */
  private updateView(): void {
    const { normalList, seniorList, normalBtn, seniorBtn } = this.parts;
    normalList.items = bornOf(BirthKind.Normal);
    seniorList.items = bornOf(BirthKind.Senior);
    showRedPoint(normalBtn, App.child.birth(BirthKind.Normal).ok);
    showRedPoint(seniorBtn, App.child.birth(BirthKind.Senior).ok);
  }

  /**
   * The verdict is taken at the tap, not from the last refresh. The guard is asked only inside the
   * callback, just before sending, and if it does not accept, nothing is sent.
   */
  private bear(kind: BirthKind): void {
    actOn(App.child.birth(kind), () => this.guard.accept() && ChildMsgProxy.sendBirth(kind));
  }
}
