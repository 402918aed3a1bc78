/*
 * Fills the land with one item per configured house and can go straight on to the vein window of a
 * requested one. A request is kept in wanted until the buildings exist, then used up. The view
 * also listens for a drawn star spirit and queues the popup that presents it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { NextPopupAction } from "@/core/ui/actions/NextPopupAction";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { TurnupGoods } from "../../protocol";
import { houseRow } from "../../rules/houses";
import { spiritRows } from "../../rules/spirits";
import { StarSpiritPop } from "../spirits/StarSpiritPop";
import { TurnupHouseItem } from "./TurnupHouseItem";
import { houseViewSkin } from "./TurnupHouseView.skin";

/** From the farthest house to the nearest, which stands before the others. */
const PLACES = [
  { house: 4, x: 170, y: 70 },
  { house: 3, x: 320, y: 270 },
  { house: 2, x: 14, y: 230 },
  { house: 1, x: 140, y: 470 },
] as const;

/** The land with the player's houses, and the star spirits that they attract. */
export class TurnupHouseView extends BaseUI<PartsOf<typeof houseViewSkin>> {
  private readonly buildings = new Map<number, TurnupHouseItem>();
  /** The house to go on to, once. */
  private wanted = 0;

  constructor() {
    super("TurnupHouseView", houseViewSkin);
  }

  /**
   * May come before or after the view is set up. Before, the number just waits for initData;
   * after, it is acted on at once. 0 asks for no house.
   */
  preData(house = 0): void {
    this.wanted = house;
    if (this.initFinish) this.showWanted();
  }

  protected override initView(): void {
    const { money, land } = this.parts;
    money.follow(TurnupGoods.essence);
    // The order matters: children added later are drawn over earlier ones, so house 1 covers what
    // it overlaps.
    for (const { house, ...place } of PLACES) {
      const row = houseRow(house);
      // A house without a row is skipped, so a lookup in buildings can come back empty.
      if (row) this.buildings.set(house, land.addChild(new TurnupHouseItem(row).set(place)));
    }
  }

  protected override initEvent(): void {
    this.onTap(this.parts.spiritBtn, () => App.ui.popup(UIConst.TURNUP, StarSpiritPop));
    this.addGevent(GEvent.XINGLING_DROW, (spirit) => {
      const row = spiritRows().find(({ sonType }) => sonType === spirit);
      // The popup goes through the action queue by name instead of being opened directly. A spirit
      // without a row queues nothing.
      if (row) App.aqueue.addAction(NextPopupAction, "StarSpiritSkillPop", row);
    });
  }

  protected override initData(): void {
    this.showWanted();
  }

  private showWanted(): void {
    // An unknown number, 0 included, finds no building and does nothing; a locked house ignores
    // the call itself.
    this.buildings.get(this.wanted)?.openVein();
    // Cleared even when nothing opened, so a later call does not repeat the request.
    this.wanted = 0;
  }
}
