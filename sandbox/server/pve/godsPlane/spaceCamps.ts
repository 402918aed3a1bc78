import { clearFloor, type FloorCamp, floorMode } from "@sandbox/server/battle/floorCamp";
import { powerOf } from "@sandbox/server/core/player/power";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { refreshTasks } from "@sandbox/server/guide/tasks/taskBook";
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
} from "@sandbox/server/runtime";
import { giveOrMail } from "@sandbox/server/social/mail/mail";
import { refuseEntry } from "@sandbox/server/world/maps";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { CLEARED_CAMPS, SpaceArea, SpaceOp, SpacePush, SpaceRequest } from "@/pve/godsSpace/protocol";
import {
  CampState,
  campsOfArea,
  canSweep,
  cycleOf,
  floorKey,
  floorsOf,
  lookOf,
  outputOf,
  SpaceCamps,
} from "@/pve/godsSpace/rules";
import { templatePower } from "@/pve/modes/floors/rules";

const records = playerRecord("godsSpace", () => ({
  floors: {} as Record<number, number>,
  off: {} as Record<number, number>,
}));
const used = dailyRecord("godsSpaceFloors", (): Record<number, number> => ({}));

const expeditionOf = (player: Player) => ({ ...records.of(player), used: used.of(player) });

export const spaceCampsOf = (player: Player): SpaceCamps => new SpaceCamps(expeditionOf(player), () => player.second);

const pushExpedition = (player: Player): void => player.push(SpacePush.expedition, expeditionOf(player));

function canFight(player: Player, camp: CampTemp): boolean {
  const camps = spaceCampsOf(player);
  return camps.getCampFinishState(camp, camps.getPreCamp(camp)) === CampState.Open && camps.getChallengeCount(camp) > 0;
}

const expedition: FloorCamp = {
  cleared: (player, camp) => spaceCampsOf(player).getCampFloor(camp),
  store(player, camp, floor) {
    const { floors, off } = records.of(player);
    const today = used.of(player);
    floors[camp.tid] = floor;
    today[camp.tid] = (today[camp.tid] ?? 0) + 1;
    if (floor === floorsOf(camp)) off[camp.tid] = player.second;
    pushExpedition(player);
    refreshTasks(player);
  },
  top: floorsOf,
  power: templatePower,
  look: lookOf,
  rewards: (_player, camp, floor) => previewGoods(floorKey(camp, floor)),
  admit(player, camp) {
    if (!isOpen(player, PlaneSwitch.GodsSpace) || !canFight(player, camp)) refuseEntry("the camp is closed");
  },
};

function sweep(player: Player, campId: number): void {
  ensureOpen(player, PlaneSwitch.GodsSpace);
  const camp = found(TemplateManager.getRow("camptemp", campId), "no such camp");
  ensure(camp.type === CampType.GodsSpace && canFight(player, camp), "the camp is closed");
  const next = spaceCampsOf(player).getCampFloor(camp) + 1;
  ensure(canSweep(camp, next, powerOf(player)), "too strong to be swept");
  const awards = [...clearFloor(player, expedition, camp)];
  player.push(CampaignPush.sweepResult, { stype: camp.type, awards, level: next });
}

/** The cycle that has begun goes on. */
function collect(player: Player, area: number): void {
  ensureOpen(player, PlaneSwitch.GodsSpaceOutput);
  const camps = spaceCampsOf(player);
  const cleared = campsOfArea(area).filter((camp) => camps.isCleared(camp));
  const goods = outputOf(cleared, (camp, place) => camps.getGoodsCount(camp, place)).filter(({ count }) => count > 0);
  ensure(goods.length > 0, "nothing has gathered");
  const { off } = records.of(player);
  for (const camp of cleared) {
    off[camp.tid] = player.second - ((player.second - camps.getOffReceiveTime(camp.tid)) % cycleOf(camp));
  }
  giveOrMail(player, goods, GoodsReason.Reward);
  pushExpedition(player);
}

export default defineServerFeature({
  bossModes: { [CampType.GodsSpace]: floorMode(expedition) },
  requests: [
    on(SpaceRequest.expedition, [SpaceOp.Collect, arg.oneOf(Object.values(SpaceArea))], (player, _op, area) =>
      collect(player, area),
    ),
    on(SpaceRequest.expedition, [SpaceOp.Sweep, arg.count], (player, _op, campId) => sweep(player, campId)),
  ],
  conditions: { [CLEARED_CAMPS]: (player) => spaceCampsOf(player).getFinishCampNum(SpaceArea.First) },
  onNewDay: pushExpedition,
  onLogin: pushExpedition,
});
