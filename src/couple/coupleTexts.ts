import type { RankVO } from "@/social/ranks/RankVO";
import type { PlaceTexts } from "@/social/ranks/rankModes";

declare module "@/social/ranks/protocol" {
  interface RankEntry {
    /** The other half of a couple that holds the place. */
    cp?: { name: string };
  }
}

/** How a list of couples names the two. */
export const coupleTexts = ({ name = "", cp }: RankVO): Partial<PlaceTexts> => ({
  name: cp ? `${name} · ${cp.name}` : name,
  power: "",
});
