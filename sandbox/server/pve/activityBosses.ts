/*
 * Offers field bosses as a separate mode that is there only while an activity of type
 * `FieldBosses` runs. The mode copies `fieldBoss` and wraps its entry, rewards and settling,
 * adding the activity's part before handing on to the usual hook. Whether a player may enter
 * depends on the activity at that moment, but the rewards of a fight already begun do not.
 */
import { defineServerFeature, type Player, SECOND, type World } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityDefinition } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { mergeGoods, parseGoodsList } from "@/core/goods/goodsList";
import { CampType } from "@/pve/campaign/camps";
import { countActivity } from "../activity/activities";
import { roundOf } from "../activity/schedule";
import { unclaimed } from "../activity/unclaimed";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { sendCamps } from "../battle/bossRoom/campStates";
import { refuseEntry } from "../world/maps";
import { fieldBoss } from "./fieldBosses";

const activityRows = () => TemplateManager.getRows("funnytemp").filter(({ type }) => type === ActivityType.FieldBosses);

/** The activity that sends the bosses, while it runs. */
function activityNow(world: World): ActivityDefinition | undefined {
  // Rows without a current round drop out through `?? []`. `showEnd` is in seconds and `world.now`
  // in milliseconds; at `showEnd` itself the activity is already over.
  return activityRows()
    .flatMap((row) => roundOf(world, row) ?? [])
    .find(({ isExist, showEnd }) => isExist && world.now < showEnd * SECOND);
}

/** Field bosses that come for a few days, and give what their activity adds. */
const guest: BossMode = {
  ...fieldBoss,
  isAbout: (world) => activityNow(world) !== undefined,
  admit(player, mapId) {
    if (!activityNow(player.world)) refuseEntry("the boss is not about");
    fieldBoss.admit?.(player, mapId);
  },
  rewards(player, end) {
    const usual = fieldBoss.rewards?.(player, end) ?? [];
    // A fight may outlast the activity.
    const added = end.won ? parseGoodsList(activityRows()[0]?.rewardicon) : [];
    return mergeGoods([...added, ...usual]);
  },
  settle(player, end) {
    // Only a win counts towards the activity, while the usual settling below happens after a
    // defeat too.
    if (end.won) countActivity(player, ActivityType.FieldBosses, 1);
    fieldBoss.settle?.(player, end);
  },
};

/**
 * A new day or a changed clock can start or end the activity, so the camps are sent again to
 * whoever is online.
 */
const tellCamps = (player: Player) => {
  if (player.online) sendCamps(player);
};

export default defineServerFeature({
  activityKinds: { [ActivityType.FieldBosses]: { untaken: unclaimed } },
  bossModes: { [CampType.ActivityBoss]: guest },
  onNewDay: tellCamps,
  onClockSet: tellCamps,
});
