/*
 * Builds the page of the floor exchange: banner, points and time left, a row of floors, and the
 * goods of the chosen floor. The view itself keeps just the chosen floor; what is open and what
 * can be bought is read anew at each update. A tap on a floor stores its number and redraws.
 * `updateView` then compares floor numbers with the highest open one, and text, locks and goods
 * all follow from that comparison.
 */
import { App } from "@/core/App";
import { CHARGING_CLOSED } from "@/core/player/charging";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { type PartsOf, row, scroller, skin, spacer, tileList } from "@/engine";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, page, spacing } from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { floorPicture } from "../floorArt";
import { EXCHANGE_POINT, FLOORS, neededForFloor } from "../rules";
import { SelExChangeFloorItem } from "./SelExChangeFloorItem";
import { floorOffer, SelExChangeGoodsItem } from "./SelExChangeGoodsItem";

const FLOOR = { width: 70, height: 82 };

const selExchangeSkin = skin("SelExchangeView", () => {
  const banner = bannerView({ alignSelf: "center" });
  const pointsLab = bodyText({ wordWrap: false });
  const timeLab = countdown("time_left", { endedKey: "public035", wordWrap: false });
  const floors = sequence(FLOORS, 1).map((floor) => new SelExChangeFloorItem(floor, floorPicture(floor), FLOOR));
  const goodsList = tileList({ columns: 3, gap: spacing.sm, renderer: SelExChangeGoodsItem });
  const root = page(banner, row(pointsLab, spacer(), timeLab), row(...floors), scroller({ flex: 1 }, goodsList));
  return { root, parts: { banner, pointsLab, timeLab, floors, goodsList } };
});

/** A tower of goods for points. Paying earns points, and opens its floors one by one. */
export class SelExchangeView extends ActivityView<PartsOf<typeof selExchangeSkin>> {
  /**
   * Starts on the highest open floor. If that is 0, the first floor is chosen, since floors count
   * from 1.
   */
  private floor = Math.max(1, App.funny.getSelRecharegeFloor());

  constructor() {
    super("SelExchangeView", selExchangeSkin);
  }

  protected override initEvent(): void {
    for (const item of this.parts.floors) {
      // Closed floors can be chosen too, which shows their goods and what it takes to open them.
      this.onTap(item, () => {
        this.floor = item.floor;
        this.redraw();
      });
    }
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, pointsLab, timeLab, floors, goodsList } = this.parts;
    const { floor } = this;
    const highest = App.funny.getSelRecharegeFloor();
    banner.funnyVo = activity;
    showTimeLeft(timeLab, activity);
    // An open floor shows the points. A closed one shows what it asks, so floor 4 reads the fourth
    // number of `p4`, unless paying is closed, when the text says that instead.
    if (floor <= highest) pointsLab.richText = Language.getString("floor_points", activity.p2);
    else if (!isChargingOpen()) pointsLab.text = Language.getString(CHARGING_CLOSED);
    else pointsLab.richText = Language.getString("floor_locked", neededForFloor(activity, floor));
    for (const item of floors) {
      const isOpen = item.floor <= highest;
      // The check looks at tiers alone, so closed floors are ruled out here first.
      const isRed = isOpen && RedPointUtils.checkSelExchangeFloorRed(item.floor);
      item.show({ isOpen, isChosen: item.floor === floor, isRed });
    }
    // Tiers are matched to the floor by the same condition `value` as in the dot check. With
    // `totalGet` 5 and `haveGet` 2, an open floor shows 3 remaining and a closed one 5.
    goodsList.items = activity.bagList
      .filter((tier) => tier.getConditionInfo()?.value === floor)
      .map((tier) => floorOffer(tier, EXCHANGE_POINT, floor <= highest, () => SwitchHelps.openRecharge()));
  }
}
