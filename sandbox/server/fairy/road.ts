/*
 * Lets a player choose a road, train and step along it, raise body equipment and skills, and buy
 * the privilege that brings more coins. Four player records hold the state. The raising requests
 * follow one order: check the switch, let a rule give its verdict and `pay` settle it, write the
 * record, push it, and refresh the power. Other modes pass their prizes through
 * `withRoadPrivilege` or `roadPrize`, and `roadPrivilegeBought` tells listeners of the purchase.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  serverEvent,
} from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  type BodyEquip,
  type BodySkills,
  ROAD_PRIVILEGE,
  ROAD_STEP_CONDITION,
  ROAD_TYPES,
  RoadOp,
  RoadPush,
  type RoadRecord,
  RoadRequest,
  RoadSwitch,
  RoadTrack,
  type TrainingRecord,
} from "@/fairy/road/protocol";
import {
  equipAttrs,
  equipGrade,
  equipPiece,
  equipVerdict,
  magicChoices,
  magicVerdict,
  starVerdict,
} from "@/fairy/road/rules/bodyEquip";
import { bodySkill, bodySkillAttrs, skillVerdict } from "@/fairy/road/rules/bodySkills";
import { raisedCoins } from "@/fairy/road/rules/privilege";
import { advanceVerdict, isStepDue, privilegePrice, roadAttrs, trained } from "@/fairy/road/rules/training";
import { pay } from "../advance/shared/CardAccount";
import { charge, countOf, giveConfigured } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { rebirth } from "../core/rebirth";
import { ensureOpen } from "../core/switches";

/**
 * A `type` of 0 means that no road is chosen; `join` and `advance` both rely on it.
 */
export const road = playerRecord("fairyRoad", (): RoadRecord => ({ type: 0, step: 0, bought: false }));
export const training = playerRecord("fairyRoadTraining", (): TrainingRecord => ({ grade: 0, exp: 0 }));
const skills = playerRecord("fairyRoadSkills", (): BodySkills => ({}));
const equip = playerRecord("fairyRoadEquip", (): BodyEquip => ({ grades: {}, magic: {}, star: 0 }));

/**
 * Emitted after `bought` is stored, so a listener that asks `hasRoadPrivilege` already gets true.
 */
export const roadPrivilegeBought = serverEvent();

/** Whether the road's privilege is bought. */
export const hasRoadPrivilege = (player: Player): boolean => road.of(player).bought;

/**
 * Without the privilege the caller gets back the very list it passed in, not a copy.
 */
export const withRoadPrivilege = (player: Player, goods: GoodsAmount[], coinsBefore = 0): GoodsAmount[] =>
  hasRoadPrivilege(player) ? raisedCoins(goods, coinsBefore) : goods;

/** What a mode of the road pays to this player where a preview names the prize. */
export const roadPrize = (player: Player, preview: string | undefined): GoodsAmount[] =>
  withRoadPrivilege(player, previewGoods(preview));

/**
 * Binds the player, so that the rules can ask for the count of a good without knowing whose bag it
 * is.
 */
const held = (player: Player) => (tid: number) => countOf(player, tid);

function sendRoad(player: Player): void {
  player.push(RoadPush.road, road.of(player));
  player.push(RoadPush.training, training.of(player));
}

const sendEquip = (player: Player) => player.push(RoadPush.bodyEquip, equip.of(player));

function join(player: Player, type: number): void {
  ensureOpen(player, RoadSwitch.Road);
  const record = road.of(player);
  // Any type other than 0 blocks a second choice, even of the same road.
  ensure(record.type === 0, "a road is chosen for good");
  record.type = type;
  sendRoad(player);
}

function advance(player: Player, op: RoadOp): void {
  ensureOpen(player, RoadSwitch.Road);
  const record = road.of(player);
  const progress = training.of(player);
  // Worked out before anything changes, as the check, the payment and the update must agree on it.
  // If a step is due and the player taps Train, true meets false and the request is refused
  // unpaid. With no road chosen the check is passed over, and `advanceVerdict` gives the refusal.
  const isStep = isStepDue(record, progress);
  // Whoever taps to train must not pay for a step.
  ensure(record.type === 0 || isStep === (op === RoadOp.Step), isStep ? "a step is due" : "no step is due");
  const spent = pay(player, advanceVerdict(record, progress, held(player)));
  if (isStep) record.step++;
  // What was paid for training feeds the progress, while a step passes 0 so that its price does
  // not train as well. `record.step` is already the new step here.
  Object.assign(progress, trained(progress, isStep ? 0 : spent, record.step));
  sendRoad(player);
  refreshPower(player);
}

function buyPrivilege(player: Player): void {
  ensureOpen(player, RoadSwitch.Road);
  const record = road.of(player);
  const row = TemplateManager.getRows("privilegetemp").find(({ masterType }) => masterType === ROAD_PRIVILEGE);
  ensure(!record.bought, "bought already");
  // A missing row is refused while the price is being worked out, before any points are charged.
  charge(player, [{ tid: Currency.point, count: privilegePrice(found(row, "nothing to sell")) }], GoodsReason.Purchase);
  record.bought = true;
  sendRoad(player);
  roadPrivilegeBought.emit(player);
}

function raiseSkill(player: Player, sonType: number): void {
  ensureOpen(player, RoadSwitch.BodySkills);
  const record = skills.of(player);
  pay(player, skillVerdict(bodySkill(sonType), record, rebirth.of(player).grade, held(player)));
  record[sonType] = (record[sonType] ?? 0) + 1;
  // Sends the raised skill alone, whereas the login sends all of them, so the client has to merge
  // this push into what it holds.
  player.push(RoadPush.bodySkills, { [sonType]: record[sonType] });
  refreshPower(player);
}

function raiseEquip(player: Player, sonType: number): void {
  ensureOpen(player, RoadSwitch.Road);
  const record = equip.of(player);
  pay(player, equipVerdict(record, equipPiece(sonType), held(player)));
  // `equipGrade` supplies the present grade even for a piece that has no entry yet.
  record.grades[sonType] = equipGrade(record, sonType) + 1;
  sendEquip(player);
  refreshPower(player);
}

function enchant(player: Player, sonType: number, slot: number): void {
  ensureOpen(player, RoadSwitch.Road);
  const record = equip.of(player);
  const piece = found(equipPiece(sonType), "no such piece");
  pay(player, magicVerdict(record, piece, slot, held(player)));
  // A piece never enchanted starts with three empty slots, which reach the record when it is
  // written below.
  const slots = record.magic[sonType] ?? [0, 0, 0];
  // Whoever pays to replace an attribute must not be given it again.
  const others = magicChoices(piece).filter((attribute) => attribute !== slots[slot]);
  // If the slot holds 7 and the choices are 5, 7 and 9, the draw is between 5 and 9. The other two
  // slots do not narrow it.
  slots[slot] = found(player.world.pick(others), "no attribute to draw");
  record.magic[sonType] = slots;
  sendEquip(player);
  refreshPower(player);
}

function raiseStar(player: Player): void {
  ensureOpen(player, RoadSwitch.Road);
  const record = equip.of(player);
  // The verdict on the star looks at the equipment record alone; no count of goods is passed in.
  pay(player, starVerdict(record));
  record.star++;
  sendEquip(player);
  refreshPower(player);
}

export default defineServerFeature({
  requests: [
    on(RoadRequest.join, [arg.oneOf(ROAD_TYPES)], join),
    on(RoadRequest.advance, [arg.oneOf(Object.values(RoadOp))], advance),
    on(RoadRequest.buyPrivilege, [], buyPrivilege),
    on(RoadRequest.raiseSkill, [arg.natural], raiseSkill),
    on(RoadRequest.raiseEquip, [arg.natural], raiseEquip),
    on(RoadRequest.enchant, [arg.natural, arg.natural], enchant),
    on(RoadRequest.raiseStar, [], raiseStar),
  ],
  cardStars: {
    [RoadTrack.BodySkill]: (player, skill) => skills.of(player)[skill] ?? 0,
    [RoadTrack.BodyEquip]: (player, piece) => equipGrade(equip.of(player), piece),
  },
  conditions: { [ROAD_STEP_CONDITION]: (player) => road.of(player).step },
  // Reads the records anew at each call, so a raise must be stored before `refreshPower` runs.
  attributes: (player) => [
    ...roadAttrs(road.of(player), training.of(player)),
    ...bodySkillAttrs(skills.of(player)),
    ...equipAttrs(equip.of(player)),
  ],
  onLogin(player) {
    sendRoad(player);
    sendEquip(player);
    player.push(RoadPush.bodySkills, skills.of(player));
  },
  seedVeteran(player) {
    // Sets the road directly instead of through `join`, so neither the switch nor an earlier
    // choice is checked and nothing is pushed.
    road.of(player).type = ROAD_TYPES[0];
    giveConfigured(player, "VETERAN_FAIRY_ROAD_GOODS");
  },
});
