import type { BannerGift } from "@/widgets/progress/bannerKinds";
import type { PackRecipe } from "./definePacks";

/** What a banner features of each pack: the first of its goods. */
export const featuredPacks = (packs: readonly PackRecipe[]): BannerGift[] =>
  packs.map(({ tid, goods }) => ({ id: tid, bigAward: goods }));
