/*
 * Lets the player put together a draft of fighters for one house and sends it when confirmed. The
 * draft is a list of card keys in App.turnup.thouseSelectArr: preData fills it from the current
 * fighters, toggle and selectBest replace it, and removeEvent empties it. After each change
 * updateView rebuilds the count, the bonus and the tiles from it. Because the draft lives in the
 * shared model, preData must run before the window is drawn.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { PrivilegeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import {
  bodyText,
  caption,
  footer,
  insetPanel,
  ONE_LINE,
  primaryButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { HouseOp } from "../../protocol";
import { cardKey, fighterBonus, fighterRoom } from "../../rules/houses";
import { TurnupMsgProxy } from "../../TurnupMsgProxy";
import { TurnupStationItem } from "./TurnupStationItem";

const stationPopSkin = skin("TurnupStationPop", () => {
  const countLab = bodyText(ONE_LINE);
  const cardList = tileList({ renderer: TurnupStationItem, columns: 4, gap: spacing.md });
  const emptyLab = caption("turnup_station_none", { textAlign: "center" });
  const autoBtn = secondaryButton("turnup_station_auto");
  const yesBtn = primaryButton("turnup_station_yes");
  const frameGroup = popGroup(
    "turnup_station",
    countLab,
    insetPanel(scroller({ height: 320 }, cardList), emptyLab),
    footer(autoBtn, yesBtn),
  );
  return { root: frameGroup, parts: { frameGroup, countLab, cardList, emptyLab, autoBtn, yesBtn } };
});

/** Chooses the companions that are stationed in a house. */
export class TurnupStationPop extends BasePopFrame<PartsOf<typeof stationPopSkin>> {
  private row: PrivilegeTemp | undefined;

  constructor() {
    super("TurnupStationPop", stationPopSkin);
  }

  /**
   * Without a row there is no room, so nothing can be added.
   */
  private get room(): number {
    return this.row ? fighterRoom(this.row, App.player.revolveLifeInfo.grade) : 0;
  }

  override preData(row: PrivilegeTemp): void {
    this.row = row;
    // The spread gives the draft an array of its own, so that it stays separate from whatever list
    // the model hands out.
    App.turnup.thouseSelectArr = [...App.turnup.getHouseFightList(row.sonType)];
  }

  protected override initEvent(): void {
    const { autoBtn, yesBtn, cardList } = this.parts;
    this.addEnginEvent(cardList, "itemTap", (index) => this.toggle(index));
    this.onTap(autoBtn, this.selectBest);
    this.onTap(yesBtn, () => {
      // The whole selection is sent, not the difference to the previous one. An empty draft is
      // sent as well, as an empty list.
      TurnupMsgProxy.sendTurnupHouseMsg(HouseOp.Station, this.row?.sonType, App.turnup.thouseSelectArr);
      this.__closeBtnHandler();
    });
  }

  protected override initData(): void {
    this.updateView();
  }

  protected override removeEvent(): void {
    // Assigns a new array instead of emptying the old one, so the array already handed to the
    // message keeps its entries.
    App.turnup.thouseSelectArr = [];
  }

  private updateView(): void {
    const { countLab, cardList, emptyLab } = this.parts;
    const { thouseSelectArr: selected } = App.turnup;
    const cards = App.turnup.getAutoSelectList(this.row?.sonType ?? 0);
    countLab.richText = Language.getString("turnup_station_count", selected.length, this.room, fighterBonus(selected));
    // Builds new candidates each time, so that the tiles receive the current choice along with
    // their card.
    cardList.items = cards.map((card) => ({ card, isChosen: selected.includes(cardKey(card)) }));
    emptyLab.visible = cards.length === 0;
  }

  /**
   * A tap on a chosen card takes it out, a tap on another adds it at the end. With a and b chosen
   * and room for 2, tapping b leaves a alone, while tapping c shows the tip and changes nothing.
   */
  private toggle(index: number): void {
    const card = this.parts.cardList.items?.[index]?.card;
    if (!card) return;
    const { turnup } = App;
    const key = cardKey(card);
    const others = turnup.thouseSelectArr.filter((chosen) => chosen !== key);
    // If filtering out the key made the list shorter, the card was in it.
    const isChosen = others.length < turnup.thouseSelectArr.length;
    // The limit holds back additions alone; taking a card out works even when the house is full.
    if (!isChosen && others.length >= this.room) {
      showTip("turnup_station_full");
      return;
    }
    turnup.thouseSelectArr = isChosen ? others : [...others, key];
    this.updateView();
  }

  /**
   * Replaces the entire draft, manual choices included, with the first cards of the same list that
   * the grid shows. With room for 2 and five cards, the first two are taken; with fewer cards than
   * room, all of them.
   */
  private selectBest(): void {
    App.turnup.thouseSelectArr = App.turnup
      .getAutoSelectList(this.row?.sonType ?? 0)
      .slice(0, this.room)
      .map(cardKey);
    this.updateView();
  }
}
