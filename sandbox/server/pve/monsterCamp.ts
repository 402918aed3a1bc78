/*
 * Runs two kinds of hunting camp on one shared camp object, the plain one paying by rank and the
 * contested one by who owns the monster. Each player's stored choice of multiple sets how many
 * tickets a reward takes, and the camp reads it through termsOf. Changing the choice pushes it
 * back to the client, and login sends it again along with luck, tickets and waits.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { rewardTier } from "@/pve/bossHall/rules";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import {
  CONTESTED_MONSTER_CAMP,
  MONSTER_SWITCH,
  MONSTER_TICKET,
  MultipleOp,
  multipleRow,
  ticketsPerReward,
} from "@/pve/monsterCamp/protocol";
import { meets } from "../core/conditions";
import { mapLeft } from "../world/maps";
import { dailyTickets } from "./dailyTickets";
import { hunterLuck, huntingCamp, sendTickets } from "./huntingCamp";

const RESPAWN = MINUTE / 2;

const choice = playerRecord("monsterCamp", () => ({ ismu: false }));
const tickets = dailyTickets(MONSTER_SWITCH, MONSTER_TICKET, 5, sendTickets);

const camp = huntingCamp({
  name: "monsterCamp",
  types: [CampType.Monster, CONTESTED_MONSTER_CAMP],
  waits: "ymjt",
  // Cost and times are one number, so a multiple spends more tickets at once without changing the
  // rate: a cost of 3 goes with 3 times the reward.
  termsOf(player) {
    const cost = ticketsPerReward(choice.of(player).ismu);
    return { cost, times: cost };
  },
});

/**
 * Switching off needs no privilege, so a player who no longer meets the row can still go back to
 * single rewards. The row itself must exist for either choice.
 */
function chooseMultiple(player: Player, op: number): void {
  const row = found(multipleRow(), "no such privilege");
  ensure(op === MultipleOp.Off || meets(player, row), "no privilege");
  choice.of(player).ismu = op === MultipleOp.On;
  sendChoice(player);
}

const sendChoice = (player: Player) => player.push(CampaignPush.multipleReward, choice.of(player));

export default defineServerFeature({
  ...tickets,
  bossModes: {
    [CampType.Monster]: camp.mode(({ rank }) => rewardTier(rank), { respawn: RESPAWN }),
    // Here the best belongs to whoever holds the monster.
    [CONTESTED_MONSTER_CAMP]: camp.mode(({ owns }) => (owns ? 0 : 2), { respawn: RESPAWN, contested: true }),
  },
  listeners: [...tickets.listeners, ...hunterLuck.listeners, when(mapLeft, camp.onMapLeft)],
  requests: [
    on(CampaignRequest.multipleReward, [arg.oneOf(Object.values(MultipleOp)), CampType.Monster], chooseMultiple),
  ],
  // This replaces the onNewDay that the ticket spread brings in, so the tickets' own handler has
  // to be called here.
  onNewDay(player) {
    tickets.onNewDay(player);
    hunterLuck.send(player);
  },
  onLogin(player) {
    hunterLuck.send(player);
    sendChoice(player);
    sendTickets(player);
    camp.sendWaits(player);
  },
});
