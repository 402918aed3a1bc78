/*
 * Plugs the game's data and requests into the banner widgets. It offers the banner manager as
 * `App.banner`, fills the slot that finds a banner's record by id, and registers the exchange,
 * next-pack and online-reward banners with the functions and events they work with.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { IconManager } from "@/core/resources/IconManager";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { isPackBought } from "@/shop/packs/isPackBought";
import { BannerType, bannerKinds, bannerRecordSlot } from "@/widgets/progress/bannerKinds";
import { type OnlineTier, onlineRewardBanner } from "@/widgets/progress/onlineRewardBanner";
import { exchangeBanner, nextPackBanner } from "@/widgets/progress/packBanners";
import { BannerManager } from "./BannerManager";

/**
 * The key declared here has to match the one that `models` returns, or `App.banner` would
 * type-check without being that model.
 */
declare module "@/core/App" {
  interface AppMembers {
    banner: BannerManager;
  }
}

/**
 * Reshapes the activity's tier into what the online banner takes. A tier without a condition needs
 * 0 seconds, and no tier at all gives undefined.
 */
function onlineTierOf(activityType: number): OnlineTier | undefined {
  const tier = App.funny.getBannerOnlineBagData(activityType);
  if (!tier) return undefined;
  const { id, haveGet, p1, rewardGoodsList: rewards } = tier;
  const neededSeconds = tier.getConditionInfo()?.value ?? 0;
  return { id, haveGet, p1, rewards, neededSeconds, receivedAt: App.funny.dcbannerOnlineTime[activityType] };
}

export default defineFeature({
  models: () => ({ banner: BannerManager.instance }),
  register() {
    // `App.banner` is read inside the callback, so at each lookup and not during registration.
    bannerRecordSlot.fill((id) => App.banner.bannerData[id]);
    const events = [GEvent.GOODPACKAGE_UPDATE];
    const buy = DirectBuyMsgProxy.buyGoodPackageWithTicket;
    bannerKinds.register(BannerType.Exchange, exchangeBanner(buy, isPackBought, events));
    bannerKinds.register(BannerType.NextPack, nextPackBanner(isPackBought, events));
    bannerKinds.register(
      BannerType.OnlineReward,
      onlineRewardBanner({
        events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
        picture: IconManager.getBannerImg,
        tierOf: onlineTierOf,
        claim: FunnyMsgProxy.sendReceiveReward,
      }),
    );
  },
});
