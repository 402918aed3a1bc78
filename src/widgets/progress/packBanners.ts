import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import type { BannerGift, BannerKind } from "./bannerKinds";

const packOf = (gift: BannerGift | undefined) => gift && IndulgenceGiftCate.instance.getTempById(Number(gift.id));
const featured = (gift: BannerGift | undefined) => parseGoodsList(gift?.bigAward).slice(0, 1);

type PackTest = (pack: GiftPackTemp) => boolean;

/** The kind of banner on which collected goods fill a bar, and then buy its first pack. */
export function exchangeBanner(
  buy: (packId: number) => void,
  isBought: PackTest,
  events: readonly EventName[],
): BannerKind {
  return {
    events: [...HELD_COUNT_EVENTS, ...events],
    describe({ record, icon }) {
      const gift = record.giftList?.[0];
      const pack = packOf(gift);
      const rewards = featured(gift);
      if (!pack || rewards.length === 0) return {};
      if (isBought(pack)) return { picture: icon, rewards, claimed: true };
      const { tid, buytype = 0, price = 0 } = pack;
      const held = App.goods.getCountByTId(buytype);
      return {
        picture: icon,
        rewards,
        progress: { value: held, maximum: price },
        action: held >= price ? () => buy(tid) : undefined,
      };
    },
  };
}

/**
 * The kind of banner that features the first pack not bought yet, or else the last. Where the packs come in lists,
 * `curIndex` is the one on sale.
 */
export function nextPackBanner(isBought: PackTest, events: readonly EventName[]): BannerKind {
  const isOnOffer = (gift: BannerGift) => {
    const pack = packOf(gift);
    return pack !== undefined && !isBought(pack);
  };
  return {
    events,
    describe({ record: { giftList = [] }, icon, curIndex }) {
      const onSale = curIndex ? giftList.filter((gift) => packOf(gift)?.sontype === curIndex) : giftList;
      return { picture: icon, rewards: featured(onSale.find(isOnOffer) ?? onSale.at(-1)) };
    },
  };
}
