import type { Table } from "@/core/config/Tables";
import { TemplateManager } from "@/core/config/TemplateManager";
import { singleton } from "@/core/utils/singleton";
import type { BannerRecord } from "@/widgets/progress/bannerKinds";

declare module "@/core/config/Tables" {
  interface Tables {
    /** By banner id, which for an activity's banner is the activity type. */
    bannertemp: BannerRecord;
  }
}

/** What the banners at the head of activity and pack pages feature. */
export class BannerManager {
  static get instance(): BannerManager {
    return singleton(BannerManager);
  }

  get bannerData(): Table<"bannertemp"> {
    return TemplateManager.getTable("bannertemp");
  }
}
