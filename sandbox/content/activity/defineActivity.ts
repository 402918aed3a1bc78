import type { ActivityRow, ActivitySchedule } from "@sandbox/server/activity/schedule";
import type { FunnyCondVo } from "@/activity/model/protocol";
import { parseGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { BannerType } from "@/widgets/progress/bannerKinds";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { banner } from "../art/recipes/banner";
import { skillIcon } from "../art/recipes/skillIcon";
import { type Content, rowsBy } from "../build/defineContent";

export interface TierRecipe extends Partial<FunnyCondVo> {
  title: string;
  /** A goods text. */
  rewards: string;
  /** The progress needed, and the claims allowed; both are 1 when absent. */
  target?: number;
  limit?: number;
  /** Its place, from 1 unless told. */
  sort?: number;
}

export interface ActivityRecipe extends Omit<ActivityRow, "bagList" | "id"> {
  /** The type, unless several activities have that. */
  id?: number;
  /**
   * What its tab and its banner show, and their colour; then the words under the banner's title. A second activity of a
   * type takes the first one's.
   */
  art?: [subject: Subject, tone: Tone, subtitle?: string];
  /** Its banner shows a prize in place of the emblem: the online gift or else what the last tier gives. */
  featuresPrize?: boolean;
  tiers: readonly TierRecipe[];
}

/** The id of an activity's tier, by its place from 1. */
export const tierId = (activityId: number, place: number): number => activityId * 100 + place;

/** What starts afresh each day leaves nothing to claim on the days after: the last day's rewards come by mail. */
const scheduleOf = ({ restType, schedule }: Pick<ActivityRow, "restType" | "schedule">): ActivitySchedule =>
  restType ? { ...schedule, lingers: 0 } : schedule;

/** A row of `funnytemp`. */
export function defineActivity(activity: Omit<ActivityRow, "bagList">, tiers: readonly TierRecipe[]): ActivityRow {
  const bagList = tiers.map(({ title, rewards, target = 1, limit = 1, sort, ...condition }, index) => ({
    id: tierId(activity.id, index + 1),
    sort: sort ?? index + 1,
    bagTitle: title,
    conditionList: [{ value: target, ...condition }],
    totalFinish: target,
    totalGet: limit,
    rewardList: parseGoodsList(rewards).map(({ tid, count }) => ({ tempId: tid, count })),
  }));
  return { sort: activity.id, ...activity, schedule: scheduleOf(activity), bagList };
}

/** Activities with their pictures, as `tables` and `files` of a content module. */
export function defineActivities(recipes: readonly ActivityRecipe[]) {
  const rows = recipes.map(({ art, featuresPrize, tiers, id, ...activity }) => {
    const preview = featuresPrize ? { rewardicon: tiers.at(-1)?.rewards } : {};
    return defineActivity({ ...preview, ...activity, id: id ?? activity.type }, tiers);
  });
  const banners = recipes
    .filter(({ featuresPrize }) => featuresPrize)
    .map(({ type }) => [type, { maintype: BannerType.OnlineReward }] as const);
  const files = recipes.flatMap(({ art, featuresPrize, type, describe = "", backicon, backbanner }) =>
    art ? picturesOf(backicon || type, backbanner || type, describe, art, featuresPrize) : [],
  );
  return {
    tables: { funnytemp: rowsBy("id", rows), bannertemp: Object.fromEntries(banners) },
    files: Object.fromEntries(files),
  } satisfies Content;
}

/** The same for those whose button comes later than most: at this chapter. */
export const activitiesFrom = (opensAt: number, recipes: readonly ActivityRecipe[]) =>
  defineActivities(recipes.map((recipe) => ({ opensAt, ...recipe })));

function picturesOf(
  icon: number | string,
  head: number | string,
  title: string,
  [subject, tone, subtitle]: NonNullable<ActivityRecipe["art"]>,
  featuresPrize = false,
) {
  return [
    [IconManager.getFunnyIconByType(icon), skillIcon(subject, tone)],
    [IconManager.getFunnyUnSelIconByType(icon), skillIcon(subject, "ink")],
    [IconManager.getBannerImg(head), banner(title, featuresPrize ? undefined : subject, tone, { subtitle })],
  ];
}
