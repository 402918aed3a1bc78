/*
 * Keeps one throne for the whole world and lets players fight its king. A challenge notes the king
 * in the player's duel record, the fight takes place on the king's scene, and settle compares that
 * note with the throne to decide who rules. A player on the throne is raided by residents on a
 * timer, while a resident on it may be replaced at the start of a new day. Changes to the throne
 * made by fights, raids and the new day are broadcast to the world.
 */
import { conditionTest } from "@sandbox/server/core/conditions";
import { refuseWithTip } from "@sandbox/server/core/notices";
import { ensureOpen } from "@sandbox/server/core/switches";
import { fairyStar } from "@sandbox/server/fairy/finding/fairies";
import { heirTo, holdsThrone, nextRaid, pretenderTo } from "@sandbox/server/pvp/clash";
import { fairCopyOf } from "@sandbox/server/pvp/copyOf";
import { grantedFights } from "@sandbox/server/pvp/grantedFights";
import {
  arg,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  playerTimer,
  type World,
  worldRecord,
} from "@sandbox/server/runtime";
import { giveOrMail, sendMail } from "@sandbox/server/social/mail/mail";
import { isResident, type Person, personById, portraitOf } from "@sandbox/server/social/people/people";
import { CommonPush } from "@/core/common/protocol";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { isHarmony } from "@/fairy/finding/protocol";
import { fairyRows } from "@/fairy/finding/rules/fairies";
import { RoadSwitch } from "@/fairy/road/protocol";
import {
  KING_SCENE,
  ShadowCondition,
  type ShadowKing,
  ShadowOp,
  ShadowPush,
  ShadowRequest,
} from "@/pve/darkShadow/areas/protocol";
import { ACTIVATION_GOODS, canActivate, duelGoods, nextChallenge } from "@/pve/darkShadow/areas/rules";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import { sendShadow, shadows } from "./shadow";

/**
 * One record for the world: king is a person's id, with 0 for an empty throne, and beaten counts
 * the challengers he has withstood.
 */
export const throne = worldRecord("shadowThrone", () => ({ king: 0, beaten: 0 }));
/** The king whom the player is fighting; 0 for none. */
const duels = playerRecord("shadowDuel", () => ({ king: 0 }));

function kingOf(world: World): ShadowKing {
  const { king, beaten } = throne.of(world);
  // An empty throne has nobody to look up, so the client gets a bare count of 0.
  if (!king) return { oc: 0 };
  return { ...portraitOf(personById(world, king)), oc: beaten };
}

function crown(world: World, king: number): void {
  Object.assign(throne.of(world), { king, beaten: 0 });
}

/** The strongest of the residents rules until a player does. */
function ensureKing({ world }: Player): void {
  if (!throne.of(world).king) crown(world, heirTo(world).id);
}

/** Who rules may have been outgrown since. */
function succeed(world: World): void {
  const { king } = throne.of(world);
  if (!king || !isResident(personById(world, king))) return;
  // Whoever beats him now must find him on the throne.
  if (world.onlinePlayers().some((player) => duels.of(player).king === king)) return;
  // Reached only when a resident rules and no online player is fighting him. If the strongest is
  // still the same, nothing is written and his count of beaten challengers stays.
  const heir = heirTo(world);
  if (heir.id === king) return;
  crown(world, heir.id);
  tellOfKing(world);
}

function dethrone(world: World, victor: Person): void {
  // The mail must go out before the crowning, which overwrites the id of the loser.
  sendMail(personById(world, throne.of(world).king), { key: "dsa_dethroned", args: [victor.name] });
  crown(world, victor.id);
}

const tellOfKing = (world: World): void => world.broadcast(ShadowPush.king, kingOf(world));

/** A resident challenges a player who rules. */
const raid = playerTimer("shadowRaid", (player) => {
  const { world, id } = player;
  const reign = throne.of(world);
  // The timer may still fire after the player has lost the throne. It then ends here without
  // setting itself again.
  if (reign.king !== id) return;
  if (holdsThrone(player)) {
    reign.beaten++;
    // Each raid withstood sets the next one, so the raids go on until the player falls.
    raid.set(player, nextRaid(player));
  } else dethrone(world, pretenderTo(world));
  tellOfKing(world);
});

const sendKing = (player: Player): void => player.push(ShadowPush.king, kingOf(player.world));

function activate(player: Player): void {
  const shadow = shadows.of(player);
  // The flag is checked here and set before the goods are given, so they are paid once.
  ensure(!shadow.io && canActivate(conditionTest(player)), "not to be activated");
  shadow.io = 1;
  giveOrMail(player, previewGoods(ACTIVATION_GOODS), GoodsReason.Reward);
  sendShadow(player);
}

function challenge(player: Player): void {
  const shadow = shadows.of(player);
  const { king } = throne.of(player.world);
  ensure(shadow.io, "the dark shadow is not activated");
  ensure(king && king !== player.id, "no king to challenge");
  if (nextChallenge(shadow) > player.second) refuseWithTip("dsa_resting");
  // The rest runs from the challenge, not from the report, so a long fight does not lengthen it.
  shadow.ct = player.second;
  // Notes whom the player set out to beat. By the time he reports, somebody else may be on the
  // throne.
  duels.of(player).king = king;
  sendShadow(player);
  player.push(ShadowPush.duel, { result: 1, king: fairCopyOf(player, king) });
}

/** Whoever beats the king takes his place, unless another has been faster. Then the new king may be challenged at once. */
function settle(player: Player, won: boolean, reason: GoodsReason = GoodsReason.Quiet): GoodsAmount[] {
  const { world } = player;
  const duel = duels.of(player);
  const { king } = duel;
  const reign = throne.of(world);
  // An empty note means the duel has been settled or called off, so a second call pays nothing and
  // leaves the throne alone.
  if (!king) return [];
  duel.king = 0;
  // If ann takes the throne while bob fights the old king, bob's win lands in the branch below: no
  // crown, but a tip and an end to his rest. A loss there changes neither throne nor rest.
  if (reign.king === king) {
    if (won) {
      dethrone(world, player);
      // The raids begin with the reign of a player. Residents crowned elsewhere need no timer.
      raid.set(player, nextRaid(player));
    } else reign.beaten++;
    tellOfKing(world);
  } else if (won) {
    player.push(CommonPush.tip, { key: "dsa_outrun" });
    endRest(player);
  }
  // Paid by the outcome of the fight alone, even if the throne had already changed hands.
  const goods = previewGoods(duelGoods(won));
  giveOrMail(player, goods, reason);
  return goods;
}

function endRest(player: Player): void {
  shadows.of(player).ct = 0;
  sendShadow(player);
}

const fights = grantedFights({
  mode: "shadowKing",
  sceneType: KING_SCENE,
  isOpen: (player) => duels.of(player).king > 0,
  // A fight lost without a report gives its goods under the reason Reward, since no result push
  // lists them as it does in report.
  lose: (player) => void settle(player, false, GoodsReason.Reward),
  callOff(player) {
    // Clearing the note without settling means no goods and no count for the king, and the
    // challenge costs no rest.
    duels.of(player).king = 0;
    endRest(player);
  },
});

function report(player: Player, result: number): void {
  fights.ensureUnderWay(player);
  // Whatever is not a win counts as a loss, and the client is told one of these two.
  const won = result === MapOutcome.Win;
  const awards = settle(player, won);
  player.push(MapPush.result, { stype: KING_SCENE, r: won ? MapOutcome.Win : MapOutcome.Loss, awards });
}

export default defineServerFeature({
  requests: [
    on(ShadowRequest.act, [ShadowOp.Activate], (player) => {
      ensureOpen(player, RoadSwitch.DarkShadow);
      activate(player);
    }),
    on(ShadowRequest.act, [ShadowOp.Ask], (player) => {
      sendShadow(player);
      sendKing(player);
    }),
    on(ShadowRequest.act, [ShadowOp.Challenge], challenge),
    on(ShadowRequest.act, [ShadowOp.Report, arg.oneOf(Object.values(MapOutcome))], (player, _op, result) =>
      report(player, result),
    ),
    on(ShadowRequest.act, [ShadowOp.AskForKing], (player) => {
      // An empty throne is filled when somebody asks for the king. Until then a challenge is
      // refused and a login reports a bare count.
      ensureKing(player);
      sendKing(player);
    }),
  ],
  timers: [raid],
  onWorldNewDay: succeed,
  conditions: {
    [ShadowCondition.Activated]: (player) => shadows.of(player).io,
    [ShadowCondition.Fairies]: (player) =>
      fairyRows().filter(({ sonType }) => !isHarmony(sonType) && fairyStar(player, sonType) > 0).length,
  },
  listeners: fights.listeners,
  onLogin(player) {
    // Comes first, so that whatever it changes in a fight left open is already in the two pushes
    // below.
    fights.onLogin(player);
    sendShadow(player);
    sendKing(player);
  },
});
