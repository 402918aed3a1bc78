import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { PackListView } from "@/shop/packs/PackListView";
import { MOON_BANNER } from "../moonBanners";
import { MoonPack } from "../protocol";
import type { PackStage } from "../rules";
import { TimedBanner } from "./TimedBanner";

/** Packs that are on sale for one stage of a schedule. */
abstract class MoonStagePacks extends PackListView {
  private readonly head: TimedBanner;

  constructor(
    id: string,
    banner: number,
    private readonly mastype: number,
  ) {
    const head = new TimedBanner(banner);
    super(id, { banner: () => head });
    this.head = head;
    this.refreshOn([GEvent.MOON_BOX_INFO], this.updateView);
    this.addEnginEvent(head.parts.timeLab, "complete", this.updateView);
  }

  protected abstract currentStage(): PackStage;

  protected override updateView(): void {
    super.updateView();
    this.head.endSecond = App.clock.serverSecond + this.currentStage().time;
  }

  protected packs(): readonly GiftPackTemp[] {
    return App.mb.stagePacks(this.mastype);
  }
}

/** The time treasure, whose last stage comes again and again. */
export class MoonTreasureView extends MoonStagePacks {
  constructor() {
    super("MoonTreasureView", MOON_BANNER.timeTreasure, MoonPack.TimeTreasure);
  }

  protected currentStage(): PackStage {
    return App.mb.calTimeTreasureEndTime();
  }
}

/** The packs that help to grow during the first days of the moon box. */
export class MoonUpgradeGiftView extends MoonStagePacks {
  constructor() {
    super("MoonUpgradeGiftView", MOON_BANNER.upgrade, MoonPack.Upgrade);
  }

  protected currentStage(): PackStage {
    return App.mb.calMoonUpgradeTimeInfo();
  }
}
