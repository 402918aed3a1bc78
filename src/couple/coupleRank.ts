import type { PersonCard } from "@/social/people/PersonCard";
import type { RankVO } from "@/social/ranks/RankVO";
import type { PlaceTexts, RankMode } from "@/social/ranks/rankModes";

declare module "@/social/ranks/protocol" {
  interface RankEntry {
    /** The other half of a couple that holds the place. */
    cp?: PersonCard;
  }
}

const coupleTexts = ({ name = "", cp }: RankVO): Partial<PlaceTexts> => ({
  name: cp ? `${name} · ${cp.name}` : name,
  power: "",
});

/** How a list of couples names and shows the two. */
export const coupleRank = {
  texts: coupleTexts,
  partner: ({ cp }: RankVO) => cp,
} satisfies Partial<RankMode>;
