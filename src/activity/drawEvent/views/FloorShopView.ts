/*
 * Shows a shop as a map of floors with the goods of the chosen floor below. A tap on a floor only
 * stores its number and redraws; `updateView` then works out anew which floors are open, chosen or
 * red, and `showGoods` fills the list. Changes in the counts of held goods redraw the page too,
 * because they decide what can be paid for.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { group, type PartsOf, row, scroller, skin, spacer, tileList } from "@/engine";
import { clamp } from "@/engine/math";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { lightPath, pathLine } from "@/widgets/kit/pathLine";
import { bodyText, glassPanel, page, spacing, warningText } from "@/widgets/theme";
import { neededForFloor } from "../../floorExchange/rules";
import { SelExChangeFloorItem } from "../../floorExchange/views/SelExChangeFloorItem";
import { floorOffer, SelExChangeGoodsItem } from "../../floorExchange/views/SelExChangeGoodsItem";
import type { FunnyVo } from "../../model/FunnyVo";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import type { DrawEventModel } from "../DrawEventModel";
import { FLOOR_PLACES, FLOOR_SIZE } from "../floorPlaces";

/**
 * Has to hold all of FLOOR_PLACES: the rightmost floor ends at 373 + 118 = 491 and the lowest at
 * 280 + 104 = 384.
 */
const MAP = { width: 492, height: 386 };

/**
 * Ends of the paths. Floor 1 at (0, 14) has its middle at (59, 66).
 */
const MIDDLES = FLOOR_PLACES.map(([x, y]) => ({ x: x + FLOOR_SIZE.width / 2, y: y + FLOOR_SIZE.height / 2 }));

const shopSkin = (picture: (floor: number) => string) =>
  skin("FloorShopView", () => {
    // After `slice(1)`, `MIDDLES[index]` is the floor before `middle`. Index 0 thus joins (59, 66)
    // to (171, 134), and seven floors give six paths.
    const paths = MIDDLES.slice(1).map((middle, index) => pathLine(MIDDLES[index] ?? middle, middle));
    const floors = FLOOR_PLACES.map(([x, y], index) =>
      new SelExChangeFloorItem(index + 1, picture(index + 1), FLOOR_SIZE).set({ x, y }),
    );
    const descLab = bodyText();
    const moneyLab = moneyView();
    const tipLab = warningText({ wordWrap: false });
    const timeLab = countdown("time_left", { endedKey: "public035" });
    const goodsDataGroup = tileList({ columns: 3, gap: spacing.sm, renderer: SelExChangeGoodsItem });
    const root = page(
      group({ ...MAP, alignSelf: "center" }, ...paths, ...floors),
      glassPanel({ gap: spacing.xs }, row(descLab, spacer(), moneyLab), row(tipLab, spacer(), timeLab)),
      scroller({ flex: 1 }, goodsDataGroup),
    );
    return { root, parts: { paths, floors, descLab, moneyLab, tipLab, timeLab, goodsDataGroup } };
  });

/** A shop of seven floors for what the draws of an event bring. More draws open more floors. */
export class FloorShopView extends ActivityView<PartsOf<ReturnType<typeof shopSkin>>> {
  /**
   * 0 means that no floor is chosen yet, which works because floors count from 1.
   */
  private floor = 0;

  /** @param picture The picture of each floor. */
  constructor(
    private readonly model: DrawEventModel,
    picture: (floor: number) => string,
  ) {
    super("FloorShopView", shopSkin(picture));
  }

  protected override initEvent(): void {
    for (const item of this.parts.floors) {
      this.onTap(item, () => {
        this.floor = item.floor;
        this.redraw();
      });
    }
    this.refreshOn(HELD_COUNT_EVENTS, this.redraw);
  }

  protected updateView(activity: FunnyVo): void {
    const { paths, floors, tipLab, timeLab } = this.parts;
    const highest = this.model.getSecAreaEsFloor();
    // Picks a floor only while none is chosen, so later updates do not pull the player away from
    // their choice.
    this.floor ||= this.getDefaultIndex(highest);
    showTimeLeft(timeLab, activity);
    lightPath(paths, highest);
    for (const item of floors) {
      const isOpen = item.floor <= highest;
      // A locked floor shows no red mark, even if its goods could be paid for.
      item.show({ isOpen, isChosen: item.floor === this.floor, isRed: isOpen && this.model.isFloorRed(item.floor) });
    }
    // If the floor needs 50 and `p1` is 30, the tip says 20. For an open floor this can be 0 or
    // less, but `showGoods` hides the tip then.
    const missing = neededForFloor(activity, this.floor) - activity.actData.p1;
    const locked = Language.getString("funny108");
    tipLab.text = activity.isProcessing ? Language.getString("draw_event_locked", locked, missing) : locked;
    this.showGoods(this.floor <= highest);
  }

  /** The highest floor with something to buy, or else the highest that is open. */
  private getDefaultIndex(highest: number): number {
    const red = this.parts.floors.findLast(({ floor }) => this.model.isFloorRed(floor));
    // With no floor open, `highest` is 0 and the clamp gives floor 1, so there is always a valid
    // floor to show.
    return red?.floor ?? clamp(highest, 1, FLOOR_PLACES.length);
  }

  private showGoods(isOpen: boolean): void {
    const { descLab, moneyLab, tipLab, goodsDataGroup } = this.parts;
    const tiers = this.model.getSecretAreaBagData(this.floor);
    // The first tier speaks for the whole floor. A floor without goods, or a tier without a
    // condition, falls back to the event's coin.
    const currency = tiers[0]?.getConditionInfo()?.p2 ?? this.model.terms.coin;
    descLab.richText = Language.getString("funny107", new GoodsInfo(currency).name);
    moneyLab.follow(currency);
    tipLab.visible = !isOpen;
    // Each offer is told whether the floor is open, and its callback shows where the currency
    // comes from.
    goodsDataGroup.items = tiers.map((tier) => floorOffer(tier, currency, isOpen, () => OutputAlert.show(currency)));
  }
}
