import { App } from "@/core/App";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { type PartsOf, row, scroller, skin, spacer, tileList } from "@/engine";
import { TabButton } from "@/widgets/frame/TabButton";
import { TabRow } from "@/widgets/frame/TabRow";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, page, spacing, subTabSkin } from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";
import { ActivityView } from "../../tiers/views/ActivityView";
import { EXCHANGE_POINT, FLOORS, yuanForFloor } from "../rules";
import { floorOffer, SelExChangeGoodsItem } from "./SelExChangeGoodsItem";

const selExchangeSkin = skin("SelExchangeView", () => {
  const banner = bannerView({ alignSelf: "center" });
  const pointsLab = bodyText({ wordWrap: false });
  const timeLab = countdown("time_left", { endedKey: "public035", wordWrap: false });
  const floors = new TabRow().set({ height: 50, alignSelf: "stretch" });
  const goodsList = tileList({ columns: 3, gap: spacing.sm, renderer: SelExChangeGoodsItem });
  const root = page(banner, row(pointsLab, spacer(), timeLab), floors, scroller({ flex: 1 }, goodsList));
  return { root, parts: { banner, pointsLab, timeLab, floors, goodsList } };
});

/** A tower of goods for points. Paying earns points, and opens its floors one by one. */
export class SelExchangeView extends ActivityView<PartsOf<typeof selExchangeSkin>> {
  private readonly buttons = sequence(FLOORS, 1).map((floor) =>
    this.parts.floors.addButton(new TabButton(subTabSkin).set({ label: Language.getString("floor_name", floor) })),
  );

  constructor() {
    super("SelExchangeView", selExchangeSkin);
  }

  protected override initEvent(): void {
    const { btnGroup } = this.parts.floors.parts;
    btnGroup.on("change", this.redraw, this);
    btnGroup.selectedIndex = Math.max(0, App.funny.getSelRecharegeFloor() - 1);
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, pointsLab, timeLab, floors, goodsList } = this.parts;
    const floor = floors.parts.btnGroup.selectedIndex + 1;
    const highest = App.funny.getSelRecharegeFloor();
    banner.funnyVo = activity;
    timeLab.endSecond = activity.countdownEnd;
    pointsLab.richText =
      floor > highest
        ? Language.getString("floor_locked", yuanForFloor(activity, floor))
        : Language.getString("floor_points", activity.p2);
    for (const [index, button] of this.buttons.entries()) {
      button.locked = index >= highest;
      button.showRedPoint = RedPointUtils.checkSelExchangeFloorRed(index + 1);
    }
    goodsList.items = activity.bagList
      .filter((tier) => tier.getConditionInfo()?.value === floor)
      .map((tier) => floorOffer(tier, EXCHANGE_POINT, floor <= highest, () => SwitchHelps.openRecharge()));
  }
}
