import type { ActivityRow } from "@sandbox/server/activity/schedule";
import { hasTrait } from "@/activity/model/activityTraits";
import { activityLink } from "@/core/links/activityLinks";
import type { Content } from "../build/defineContent";

export interface ActivitySources {
  /** The goods' `jumpid`. */
  jumpid: string;
  /** What its links are called, and which of them lead to paying: a part of the module's content. */
  links: Content;
}

const isPaid = ({ type }: ActivityRow): boolean => hasTrait(type, "recharge");

/** All of these activities that give some goods, those that ask for money last. */
export function activitySources(tid: number, activities: Readonly<Record<string, ActivityRow>>): ActivitySources {
  const places = Object.values(activities)
    .filter(({ bagList }) => bagList.some(({ rewardList }) => rewardList.some(({ tempId }) => tempId === tid)))
    .sort((a, b) => Number(isPaid(a)) - Number(isPaid(b)))
    .map((row) => ({ link: activityLink(row.p5 ?? 0, row.type), row }));
  const paid = places.filter(({ row }) => isPaid(row));
  return {
    jumpid: places.map(({ link }) => link).join(),
    links: {
      json: { output: Object.fromEntries(places.map(({ link, row }) => [link, row.describe ?? ""])) },
      staticData: { CHARGE_JUMPS: Object.fromEntries(paid.map(({ link }) => [link, true as const])) },
    },
  };
}
