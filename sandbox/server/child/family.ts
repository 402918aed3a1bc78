/*
 * Keeps each player's children on the server: what they wear, where they work and how they are
 * born. A request checks the switch and then that the player owns what it names, changes the
 * stored family record or the goods, and ends in familyChanged, which sends the record out and
 * refreshes what depends on it. The record holds no list of owned children. Ownership is a star
 * grade above 0 in the card account, so familyOf joins the record with the three accounts whenever
 * something has to be worked out.
 */
import { CardAccount, pay } from "@sandbox/server/advance/shared/CardAccount";
import { gainOf } from "@sandbox/server/advance/shared/cardGain";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { conditionTest } from "@sandbox/server/core/conditions";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { refreshTasks } from "@sandbox/server/guide/tasks/taskBook";
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { childSystem, childWeaponSystem, childWingSystem } from "@/child/model/childSystems";
import { emptyFamily, FamilyState } from "@/child/model/FamilyState";
import {
  BirthKind,
  ChildPush,
  ChildRequest,
  ChildSwitch,
  ChildTask,
  ChildType,
  type Outfit,
  WORK_PLACES,
} from "@/child/model/protocol";
import { birthCost, birthVerdict, bornOf, isPlaceOpen } from "@/child/model/rules";
import { GoodsReason } from "@/core/goods/protocol";
import { isMarried, partnerOf } from "../couple/couples";
import { sendCouple } from "../couple/info";
import { worthOf } from "../social/chat/shownPiece";
import { sendMail } from "../social/mail/mail";
import { giveRedBag } from "../social/redBags/bags";

const VETERAN_BIRTHS = 5;

export const families = playerRecord("childFamily", emptyFamily);

export const childrenOf = (player: Player) => new CardAccount(player, childSystem);

/**
 * Builds a new state at each call. It is handed the stored record itself, and gainOf closes over
 * the same children account that the state receives.
 */
export function familyOf(player: Player): FamilyState {
  const children = childrenOf(player);
  return new FamilyState(families.of(player), {
    children,
    weapons: new CardAccount(player, childWeaponSystem),
    wings: new CardAccount(player, childWingSystem),
    gainOf: (child) => gainOf(children, child),
  });
}

export function familyChanged(player: Player): void {
  player.push(ChildPush.family, families.of(player));
  // It lists the children at work.
  player.beforeCommit(sendCouple);
  refreshPower(player);
  // The children's work counts for no power of its own.
  refreshTasks(player);
}

function work(player: Player, place: number, child: number): void {
  ensureOpen(player, ChildSwitch.Main);
  ensure(
    WORK_PLACES.some((each) => each === place),
    "no such place",
  );
  ensure(isPlaceOpen(place, conditionTest(player)), "the place is closed");
  // Child 0 asks for the place to be emptied, so it needs no ownership check.
  ensure(child === 0 || childrenOf(player).getStarGrade(child) > 0, "no child of the player's");
  const { work: places } = families.of(player);
  // A child works in one place at a time, so it leaves its old place before it takes the new one.
  // If child 5 is at place 1 and is sent to place 2, place 1 is deleted, and whoever held place 2
  // is replaced. An emptied place loses its key and is not stored as 0.
  for (const each of WORK_PLACES) if (places[each] === child) delete places[each];
  if (child) places[place] = child;
  else delete places[place];
  familyChanged(player);
}

/** Each piece of gear is one child's at a time: what a child puts on, another takes off. */
function dress(player: Player, changes: readonly Outfit[]): void {
  ensureOpen(player, ChildSwitch.Main);
  const children = childrenOf(player);
  const weapons = new CardAccount(player, childWeaponSystem);
  const wings = new CardAccount(player, childWingSystem);
  const { gear } = families.of(player);
  // Changes apply in order, so a later entry can take a piece that an earlier one has just put on.
  for (const { child, w, wing } of changes) {
    ensure(children.getStarGrade(child) > 0, "no child of the player's");
    ensure(w === 0 || weapons.getStarGrade(w) > 0, "no weapon of the player's");
    ensure(wing === 0 || wings.getStarGrade(wing) > 0, "no wings of the player's");
    // If child 1 wears weapon 7 and the change is child 2 with weapon 7, child 1 loses its weapon
    // here and child 2 gets it below. A 0 matches nobody, because zeros are never written into the
    // gear.
    for (const worn of Object.values(gear)) {
      if (worn.w === w) delete worn.w;
      if (worn.wing === wing) delete worn.wing;
    }
    // The outfit is replaced as a whole. Spreading a 0 adds no key, so weapon 7 with wing 0 is
    // stored as the weapon alone, and any wings that the child wore come off.
    gear[child] = { ...(w && { w }), ...(wing && { wing }) };
  }
  familyChanged(player);
}

/** Brings a child that the player lacks, while there is one; later births bring cards for stars. */
function birth(player: Player, kind: BirthKind): void {
  ensureOpen(player, ChildSwitch.Main);
  pay(
    player,
    birthVerdict(kind, isMarried(player), (tid) => countOf(player, tid)),
  );
  const account = childrenOf(player);
  const candidates = bornOf(kind);
  // Grade 0 marks a child that the player lacks. When none is left, the pick falls back to all
  // candidates of this kind.
  const unborn = candidates.filter(({ sonType }) => account.getStarGrade(sonType) === 0);
  const child = found(player.world.pick(unborn.length > 0 ? unborn : candidates), "nobody to be born");
  // The card has to be in the inventory before the star step below, which raises the new child
  // from grade 0 and needs that item as its cost.
  give(player, [{ tid: costOf(child).tid, count: 1 }], unborn.length > 0 ? GoodsReason.Quiet : GoodsReason.Reward);
  if (unborn.length > 0) {
    cardOperations.star(account, { son: child.sonType, kind: 0, oneKey: 0 });
    const partner = partnerOf(player);
    // The mail depends on finding a partner, while the red bag is given for every first birth.
    if (partner) sendMail(partner, { key: "child_born", args: [player.name, child.name ?? ""] });
    giveRedBag(player.world, "birth", [player]);
  }
  familyChanged(player);
}

/** What the children wear, where they work, and how they come. */
export default defineServerFeature({
  requests: [
    on(ChildRequest.work, [arg.natural, arg.natural], work),
    on(ChildRequest.dress, [arg.list(arg.fields({ child: arg.natural, w: arg.natural, wing: arg.natural }))], dress),
    on(ChildRequest.birth, [arg.oneOf(Object.values(BirthKind))], birth),
  ],
  chatShows: {
    [ChildType.Child](player, son) {
      // A child that was never dressed has no gear entry, so both pieces are shown as undefined.
      const { w, wing } = families.of(player).gear[son] ?? {};
      return { ...worthOf(player, found(rowOf(ChildType.Child, son), "no such child")), p3: w, p4: wing };
    },
  },
  taskProgress: {
    [ChildTask.Owned]: (player) => childrenOf(player).activeCards().length,
    [ChildTask.AtWork]: (player) => Object.keys(familyOf(player).atWork()).length,
  },
  attributes: (player) => [{ child_cap: familyOf(player).workPower() }],
  onLogin: (player) => player.push(ChildPush.family, families.of(player)),
  seedVeteran(player) {
    // A kind without a cost adds nothing to the list. A cost of 2 items becomes 10, enough for
    // five births of that kind.
    const goods = Object.values(BirthKind).flatMap((kind) => birthCost(kind) ?? []);
    const stock = goods.map(({ tid, count }) => ({ tid, count: VETERAN_BIRTHS * count }));
    give(player, stock, GoodsReason.Quiet);
  },
});
