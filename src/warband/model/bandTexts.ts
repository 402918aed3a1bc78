import { Language } from "@/core/text/Language";
import type { RankVO } from "@/social/ranks/RankVO";
import type { PlaceTexts } from "@/social/ranks/rankModes";

/** How rank rows name a war band, for the modes' lists as well. */
export const bandTexts = ({ tn, name }: RankVO): Partial<PlaceTexts> =>
  tn ? { name: tn, note: Language.getString("bt30", name ?? "") } : {};
