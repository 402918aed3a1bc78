/*
 * Sets up the role furnace on top of the shared furnace code and adds a lottery paid in essence.
 * The furnace's hooks emit events for materials put in and refined, and the listeners below turn
 * these into task counts. Slain monsters feed the furnace with speed-up goods.
 */
import { defineServerFeature, ensure, found, on, type Player, serverEvent, when } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  FurnaceKind,
  LOTTERY_CLICK_FLAG,
  REFINING_SWITCH,
  RefiningGoods,
  RefiningPush,
  RefiningRequest,
  RefiningTask,
  ROLE_FURNACE_KEY,
} from "@/items/refining/protocol";
import { claimAllRow, lotteryTerms, RefiningPrivilege } from "@/items/refining/rules";
import { forgetVisit } from "../activity/marks";
import { meets } from "../core/conditions";
import { charge, countOf, give, giveConfigured, templateOf } from "../core/goods/inventory";
import { ensureOpen, isOpen } from "../core/switches";
import { countTask, uncountTask } from "../guide/tasks/taskBook";
import { monstersSlain } from "../world/hangup";
import { defineFurnace } from "./furnaces";

const SPEED_UP_SECONDS_PER_KILL = 1;

export const materialsPutIn = serverEvent<[materials: number[]]>();
export const materialsRefined = serverEvent<[materials: number[]]>();

const { Role } = FurnaceKind;

const role = defineFurnace({
  kind: Role,
  name: "furnace",
  bag: BagType.RoleFurnace,
  speedUp: RefiningGoods.speedUp,
  slots: RefiningPrivilege.Slots,
  counters: Object.values(RefiningGoods),
  ensureUsable: (player) => ensureOpen(player, REFINING_SWITCH),
  ensureClaimsAll: (player) => ensure(meets(player, claimAllRow()), "no privilege"),
  // A material without p3 adds an entry with a count of zero.
  extraYield: (material) => [{ tid: RefiningGoods.essence, count: templateOf(material).p3 ?? 0 }],
  extraInfo: (player) => ({ pro: countOf(player, RefiningGoods.essence) }),
  onPutIn: (player, materials) => materialsPutIn.emit(player, materials),
  // Undoes the count that putting in made. One call is enough, as a single slot is taken back at a
  // time.
  onTakenBack: (player) => uncountTask(player, RefiningTask.PutIn),
  onRefined: (player, materials) => materialsRefined.emit(player, materials),
});

export const { furnace } = role;
const { pushFurnace, tend, feature } = role;

function drawLottery(player: Player): void {
  const terms = lotteryTerms();
  const prizes = previewGoods(terms.prizes);
  // The prize is drawn before the charge, so an empty prize table ends the draw before any essence
  // is spent.
  const goods = [found(player.world.pick(prizes), "no prizes")];
  charge(player, [{ tid: RefiningGoods.essence, count: terms.cost }], GoodsReason.Use);
  give(player, goods, GoodsReason.Quiet);
  player.push(RefiningPush.lottery, { kind: Role, goods });
  // The next full gauge asks for a tap again.
  forgetVisit(player, LOTTERY_CLICK_FLAG);
  // The record shows the essence as "pro", and the furnace's own listener reacts to goods gained,
  // not to those spent here.
  player.beforeCommit(pushFurnace);
}

/**
 * The spread brings in the login push and the timer. Requests and listeners are spread once more
 * inside their own lists, because a later key replaces the earlier one whole and the furnace would
 * lose its handlers.
 */
export default defineServerFeature({
  ...feature,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_REFINING_GOODS"),
  requests: [
    ...feature.requests,
    on(RefiningRequest.lottery, [Role], drawLottery),
    on(RefiningRequest.update, [Role, null, null, ROLE_FURNACE_KEY], tend),
  ],
  listeners: [
    ...feature.listeners,
    when(materialsPutIn, (player, materials) => countTask(player, RefiningTask.PutIn, materials.length)),
    when(materialsRefined, (player, materials) => countTask(player, RefiningTask.Claim, materials.length)),
    when(monstersSlain, (player, kills) => {
      // Kills made while the switch is closed earn nothing and are not made up for later.
      if (!isOpen(player, REFINING_SWITCH)) return;
      // Twelve kills give twelve goods, each worth one second of refining.
      give(player, [{ tid: RefiningGoods.speedUp, count: kills * SPEED_UP_SECONDS_PER_KILL }], GoodsReason.Quiet);
    }),
  ],
});
