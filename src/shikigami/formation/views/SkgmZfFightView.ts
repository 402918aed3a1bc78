/*
 * Shows the places of the selected formation, the levels of resonance, and the idle cards that can
 * fill the places. `updateView` rebuilds all of it from `App.zhenfa` on every change of tab or
 * formation event. Taps change nothing locally: they send an operation, and the page is drawn anew
 * when an event arrives. The one state kept here is `goal`, which stops those redraws from moving
 * the player's scroll position.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { column, FILL, group, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { readOn } from "@/widgets/lists/readOn";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, footer, heading, hint, insetPanel, ONE_LINE, primaryButton, spacing } from "@/widgets/theme";
import { CARDS_PER_ROW, SkgmSmallItem } from "../../lineup/views/SkgmSmallItem";
import { cardRow } from "../../model/rules";
import { ZhenFaOp } from "../protocol";
import { zhenFaChecks } from "../redPoints";
import { SkgmZhenFaMsgProxy } from "../SkgmZhenFaMsgProxy";
import { resonanceLevels } from "../ZhenFaState";
import { zhenFaIcons } from "../zhenFaArt";
import { FormationPage, formationCircle, formationTabs, SkgmZhenFaTopItem } from "./FormationPage";
import { SkgmZfFightItem } from "./SkgmZfFightItem";
import { SkgmZfGongMingAttrItem } from "./SkgmZfGongMingAttrItem";

/** It lies behind the places, which must stay the clearest. */
const CIRCLE = { side: 170, alpha: 0.3 } as const;

const fightViewSkin = skin("SkgmZfFightView", () => {
  const btnList = formationTabs(SkgmZhenFaTopItem);
  const circleImg = formationCircle(CIRCLE.side).set({ alpha: CIRCLE.alpha });
  // Each item compares its card with the one it drew last, which makes sense only while an item
  // stays with its place, so the list does without virtual layout.
  const fightList = list({ renderer: SkgmZfFightItem, horizontal: true, gap: spacing.md, useVirtualLayout: false });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const descTxt = hint({ ...ONE_LINE, alignSelf: "center" });
  const stage = group({ height: 176 }, circleImg, row({ horizontalCenter: 0, verticalCenter: -12 }, fightList), power);
  const levelList = list({ renderer: SkgmZfGongMingAttrItem, gap: spacing.md });
  const itemGroup = tileList({ renderer: SkgmSmallItem, columns: CARDS_PER_ROW, gap: 6, justify: "start" });
  const emptyTxt = caption("zhenfa_no_idle", { textAlign: "center" });
  const fillBtn = primaryButton("child4");
  return {
    root: group(
      FILL,
      column(
        { ...FILL, top: spacing.sm, gap: spacing.sm },
        row({ justify: "center" }, btnList),
        descTxt,
        stage,
        insetPanel({ height: 130, gap: 4 }, heading("zhenfa_resonance"), readOn(scroller({ flex: 1 }, levelList))),
        insetPanel({ flex: 1, padding: 8 }, emptyTxt, scroller({ flex: 1 }, itemGroup)),
        footer(fillBtn),
      ),
    ),
    parts: { btnList, descTxt, circleImg, fightList, power, levelList, itemGroup, emptyTxt, fillBtn },
  };
});

/** Places cards in the formations, where their power resonates. */
export class SkgmZfFightView extends FormationPage<PartsOf<typeof fightViewSkin>> {
  /** The level of resonance that the list was last turned to. */
  private goal = { formation: 0, level: 0 };

  constructor() {
    super("SkgmZfFightView", fightViewSkin);
  }

  protected override initEvent(): void {
    super.initEvent();
    const { itemGroup, fillBtn } = this.parts;
    // An index without a row gives undefined, which `place` ignores.
    this.addEnginEvent(itemGroup, "itemTap", (index) => this.place(itemGroup.items[index]));
    this.onTap(fillBtn, () => {
      // The same check lights the button's red dot, so a lit dot means that a tap will send the
      // request. Otherwise the tip depends on the places: with cards in them there is no better
      // one, with none there is no idle one.
      if (zhenFaChecks.checkOneSkgmZfFightRp(this.formation)) {
        SkgmZhenFaMsgProxy.sendOperation(ZhenFaOp.Fill, this.formation);
        showTip("child9");
      } else showTip(App.zhenfa.getFightList(this.formation).length > 0 ? "zhenfa_no_better" : "zhenfa_no_idle");
    });
  }

  protected override updateView(): void {
    const { formation } = this;
    const { btnList, descTxt, circleImg, fightList, power, levelList, itemGroup, emptyTxt, fillBtn } = this.parts;
    const { zhenfa } = App;
    circleImg.source = zhenFaIcons.getSkgmZfCircleImg(formation);
    const desc = btnList.selectedItem?.desc ?? "";
    descTxt.set({ text: desc, visible: desc !== "" });
    // The item needs the formation beside the place and its step, as it looks up its card and the
    // formation's step by itself.
    fightList.items = zhenfa.placesOf(formation).map((place) => ({ formation, ...place }));
    power.update(zhenfa.getZhenFaFightCap(formation));
    // Every row gets the same data, the formation; a row learns its level from its position in the
    // list.
    levelList.items = resonanceLevels().map(() => formation);
    // Rows count from 0 and levels from 1, so the number of levels reached is also the index of
    // the next one. Of 5 levels with 2 reached, index 2 is the third level; with all 5 reached,
    // the index is held at 4. The rows must be set before this, as their number is the limit.
    this.showGoal(formation, Math.min(zhenfa.resonanceOf(formation), levelList.items.length - 1));
    // A card without a row is left out, since the empty array vanishes in `flatMap`.
    itemGroup.items = zhenfa.getAllNoFightList().flatMap((card) => cardRow(card) ?? []);
    emptyTxt.visible = itemGroup.items.length === 0;
    showRedPoint(fillBtn, zhenFaChecks.checkOneSkgmZfFightRp(formation));
  }

  /** Turns the list to the next level, but only when that is another, as the player may have scrolled on. */
  private showGoal(formation: number, level: number): void {
    // An event that leaves formation and level as they were ends here. A rise from level 2 to 3,
    // or another tab, goes on and scrolls.
    if (formation === this.goal.formation && level === this.goal.level) return;
    this.goal = { formation, level };
    this.parts.levelList.scrollToIndex(level, "start");
  }

  /**
   * Puts the card in the first place of `getSlotList` that holds none, so the order of that list
   * decides where it goes.
   */
  private place(card: UpgradeTemp | undefined): void {
    const { formation } = this;
    const free = App.zhenfa.getSlotList(formation).find((place) => !App.zhenfa.getSkgmStypeBySlot(formation, place));
    if (!card) return;
    // The test is for undefined and not for any falsy value, so a place numbered 0 would still
    // count as free.
    if (free === undefined) showTip("zhenfa_full");
    else SkgmZhenFaMsgProxy.sendOperation(ZhenFaOp.Place, formation, free, card.sonType);
  }
}
