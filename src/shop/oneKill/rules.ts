import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";

export const ONE_KILL_PACKS = 11;
export const ONE_KILL_SWITCH = 32721;

/** Whether the pack of all packs can be had. */
export const AllBuyStatus = { Offered: 0, AllBought: 1, TooLate: 2 } as const;
export type AllBuyStatus = (typeof AllBuyStatus)[keyof typeof AllBuyStatus];

const packs = (): GiftPackTemp[] => IndulgenceGiftCate.instance.getMasTypeTempByMas(ONE_KILL_PACKS);

export const singlePacks = (): GiftPackTemp[] => packs().slice(0, -1);

/** It holds what all the others do, at a lower price. */
export const allBuyPack = (): GiftPackTemp | undefined => packs().at(-1);

/** Taking the free pack does not spoil the offer; buying one of the others does. */
export function allBuyStatus(isBought: (pack: GiftPackTemp) => boolean): AllBuyStatus {
  const singles = singlePacks();
  const bought = singles.filter(isBought);
  const onlyFree = bought.length === 1 && bought[0] === singles[0] && !bought[0]?.price;
  if (bought.length === 0 || onlyFree) return AllBuyStatus.Offered;
  return bought.length < singles.length ? AllBuyStatus.TooLate : AllBuyStatus.AllBought;
}
