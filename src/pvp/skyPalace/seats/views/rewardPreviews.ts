/*
 * Builds preview pages that show a palace building, the goods its seat gives and a button leading
 * to the seat's tab. SeatRewardsView does the work, and its subclasses hand it only an id, a
 * preview key, a building number and a tab. initData fills the page from these, while a tap checks
 * the building's switch and then dispatches TOG_CHANGE with the tab.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, skin, tileList } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import {
  bodyText,
  glassPanel,
  ONE_LINE,
  outlinedText,
  page,
  primaryButton,
  sectionHeading,
  spacing,
} from "@/widgets/theme";
import { palaceArt } from "../../art";
import { seatSwitch, TeamTab } from "../../palace";
import { HostedTab } from "../homes";

const COLUMNS = 5;
const BUILDING_SIZE = { width: 384, height: 345 };

/**
 * A function rather than one shared skin, since each view passes its own id; the parts are the
 * same for all of them, so the base class can take its type from the return value.
 */
const previewSkin = (id: string) =>
  skin(id, () => {
    const buildingImg = iconView(FILL);
    const nameTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 12, bold: true, size: 22 });
    const descTxt = bodyText("lx_preview", { textAlign: "center" });
    const itemGroup = tileList({ renderer: GoodsItemRenderer, columns: COLUMNS, gap: spacing.sm, justify: "center" });
    const seatBtn = primaryButton("lx_to_seat", { alignSelf: "center" });
    return {
      root: page(
        { gap: spacing.lg, justify: "center" },
        group({ ...BUILDING_SIZE, alignSelf: "center" }, buildingImg, nameTxt),
        glassPanel({ gap: spacing.lg }, sectionHeading("public107"), descTxt, itemGroup, seatBtn),
      ),
      parts: { buildingImg, nameTxt, itemGroup, descTxt, seatBtn },
    };
  });

/** What a seat gives, and the way to it. */
export abstract class SeatRewardsView extends BaseUI<PartsOf<ReturnType<typeof previewSkin>>> {
  constructor(
    id: string,
    private readonly preview: string,
    /** The building of the palace in which the mode is at home. */
    private readonly building: number,
    /** The tab of the same frame on which the seat can be won. */
    private readonly seatTab?: number,
  ) {
    super(id, previewSkin(id));
  }

  protected override initEvent(): void {
    // The switch is asked at each tap, so a seat that opens while the page is up can be reached
    // without building it anew. The fallback to tab 0 isn't reached by a tap, as initData hides
    // the button when there is no tab.
    this.onTap(this.parts.seatBtn, () => {
      // The palace opens before most of its seats do.
      if (isopen(seatSwitch(this.building), true)) DispatcherManager.dispatch(GEvent.TOG_CHANGE, this.seatTab ?? 0);
    });
  }

  protected override initData(): void {
    this.parts.seatBtn.visible = this.seatTab !== undefined;
    const { buildingImg, nameTxt, itemGroup } = this.parts;
    // The building number picks the picture, the name and, in initEvent, the switch, so one number
    // keeps all three in step: 3 gives lx_building_3.
    buildingImg.source = palaceArt.building(this.building);
    nameTxt.text = Language.getString(`lx_building_${this.building}`);
    itemGroup.items = previewGoods(this.preview).map(GoodsInfo.of);
    TweenPlugin.showRewardTween(itemGroup);
  }
}

export class LxMinePreView extends SeatRewardsView {
  constructor() {
    super("LxMinePreView", "430_3_1", 3, HostedTab.Mine);
  }
}

export class LxFamilyBossPreView extends SeatRewardsView {
  constructor() {
    super("LxFamilyBossPreView", "430_5_1", 5, HostedTab.GuildBoss);
  }
}

export class LingXiaoTeamView extends SeatRewardsView {
  constructor() {
    super("LingXiaoTeamView", "430_6_1", 6, TeamTab.Seat);
  }
}
