import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";
import type { GoodsAmount } from "@/core/goods/goodsList";

export interface BannerGift {
  /** A gift-pack template. */
  id: number | string;
  /** A goods text, whose first entry the banner features. */
  bigAward: string;
}

/** A row of the banner table. */
export interface BannerRecord {
  /** The key in `bannerKinds`. */
  maintype: number;
  /** A picture id, where it is not the banner's own. */
  banner?: number | string;
  giftList?: readonly BannerGift[];
}

/** What a banner reads of the activity that it heads. */
export interface BannerActivity {
  type: number;
  /** A goods text. */
  rewardicon?: string;
  backbanner?: number | string;
}

/** What the holder has told the banner. */
interface BannerSubject {
  record: BannerRecord;
  funnyVo?: BannerActivity;
  /** A picture path. */
  icon?: string;
  curIndex: number;
}

/** What a banner shows; whatever is left out is hidden. */
export interface BannerContent {
  /** In place of the record's picture. */
  picture?: string;
  rewards?: readonly GoodsAmount[];
  progress?: { value: number; maximum: number };
  /** Rich text under the reward. */
  status?: string;
  claimed?: boolean;
  /** Shows the red dot, and takes the tap that would open the reward's tip. */
  action?(): void;
}

export interface BannerKind {
  /** The banner is drawn again after each. */
  events?: readonly EventName[];
  describe(subject: BannerSubject): BannerContent;
}

export const BannerType = { OnlineReward: 1, Exchange: 2, NextPack: 4 } as const;

/** By `maintype`. A banner of any other kind is only its picture. */
export const bannerKinds = new Registry<number, BannerKind>("banner kinds");
bannerKinds.expect(Object.values(BannerType));

/** The banner table, by banner id. */
export const bannerRecordSlot = new Slot<(id: number) => BannerRecord | undefined>("banner records");
