import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import type { BannerContent, BannerKind } from "./bannerKinds";

/** A free reward for time spent online during an activity. */
export interface OnlineTier {
  id: number;
  rewards: readonly GoodsAmount[];
  haveGet: number;
  neededSeconds: number;
  /** The seconds that the server had counted at the server second `receivedAt`. */
  p1: number;
  receivedAt?: number;
}

export interface OnlineRewardSource {
  /** After which a tier may have changed. */
  events: readonly EventName[];
  picture(backbannerOrType: number | string): string;
  tierOf(activityType: number): OnlineTier | undefined;
  claim(tierId: number): void;
}

/** The kind of banner that heads an activity: its prizes or, where it has one, the wait for its online reward. */
export function onlineRewardBanner(source: OnlineRewardSource): BannerKind {
  return {
    events: [QVEvent.HEARTBEAT, ...source.events],
    describe({ funnyVo }) {
      if (!funnyVo) return {};
      const picture = source.picture(funnyVo.backbanner || funnyVo.type);
      const tier = source.tierOf(funnyVo.type);
      if (!tier) return { picture, rewards: parseGoodsList(funnyVo.rewardicon) };
      return { picture, rewards: tier.rewards.slice(0, 1), ...tierState(tier, () => source.claim(tier.id)) };
    },
  };
}

function tierState({ haveGet, neededSeconds, p1, receivedAt }: OnlineTier, claim: () => void): BannerContent {
  if (haveGet > 0) return { status: Language.getString("family234"), claimed: true };
  const now = App.clock.serverSecond;
  const remaining = neededSeconds - (p1 + now - (receivedAt ?? now));
  if (remaining <= 0) return { status: Language.getString("novice20"), action: claim };
  return { status: Language.getString("firstcharge11", DateUtil.formatDateBySec5_3(remaining)) };
}
