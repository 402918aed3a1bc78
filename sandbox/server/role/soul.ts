/*
 * Keeps each player's soul record: unlocked ring bags, fusions, big skills, force and body stars.
 * Rule objects built over the live record judge a request and return a verdict, payOn checks the
 * switches and takes the payment, and then the handler writes the result. The verdict must come
 * before the write, since it is judged from the record as it stood. The same rules decide what the
 * ring and body bags accept and which attributes the player gains.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { BagType, SOUL_BODY_BAGS, SOUL_RING_BAGS } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { GoodsMasterType, subTypeOf } from "@/core/goods/goodsKinds";
import {
  emptySoulRecord,
  FORCE_PACK_TYPE,
  PILL_KINDS,
  SOUL_SWITCH,
  SoulPush,
  SoulRequest,
  SoulTab,
  SoulType,
  TAB_SWITCHES,
} from "@/role/soul/protocol";
import { BodyRules, partsOf, wornBagOf } from "@/role/soul/rules/BodyRules";
import { ForceRules } from "@/role/soul/rules/ForceRules";
import {
  acceptsRing,
  newRingTraits,
  RingRules,
  soulIndexes,
  soulIndexOf,
  TOP_RING_LEVEL,
} from "@/role/soul/rules/RingRules";
import type { SoulOwner } from "@/role/soul/rules/SoulOwner";
import { pay } from "../advance/shared/CardAccount";
import { conditionTest } from "../core/conditions";
import { countOf, giveConfigured, goodsGained, templateOf } from "../core/goods/inventory";
import { stacksIn, updateStack } from "../core/goods/stacks";
import type { WornBag } from "../core/goods/wearing";
import { refreshPower } from "../core/player/power";
import { ensureOpen, isOpen } from "../core/switches";

/**
 * Joins a master type and a part into one son type: master 12 and part 3 would give 12003.
 */
const SUB_TYPES_PER_MASTER = 1000;

export const souls = playerRecord("souls", emptySoulRecord);

/**
 * Built anew for each call around the player's live record, so the rules see changes made earlier
 * in the same request.
 */
function rulesOf(player: Player) {
  const owner: SoulOwner = {
    record: souls.of(player),
    countOf: (tid) => countOf(player, tid),
    test: conditionTest(player),
    piecesIn: (bag) => stacksIn(player, bag),
  };
  return { rings: new RingRules(owner), force: new ForceRules(owner), bodies: new BodyRules(owner) };
}

const pushRings = (player: Player) => player.push(SoulPush.rings, souls.of(player).rings);
const pushForce = (player: Player) => player.push(SoulPush.force, souls.of(player).force);
const pushBodies = (player: Player) => player.push(SoulPush.bodyStars, souls.of(player).bodyStars);
/**
 * Also the full set sent at login, so a tab added here is pushed then as well.
 */
const PUSHES = { [SoulTab.Rings]: pushRings, [SoulTab.Skills]: pushForce, [SoulTab.Body]: pushBodies };

/** Charges for something done on a tab, and answers the number of items. The tab's record and the power follow. */
function payOn(tab: keyof typeof PUSHES, player: Player, verdict: Verdict): number {
  ensureOpen(player, SOUL_SWITCH);
  ensureOpen(player, TAB_SWITCHES[tab]);
  // The push waits for the commit, so it carries what the caller writes to the record after payOn
  // has returned.
  player.beforeCommit(PUSHES[tab]);
  refreshPower(player);
  return pay(player, verdict);
}

/**
 * A key not yet present counts as 0, so the first rise stores the amount itself.
 */
function add(levels: Record<number, number>, key: number, amount = 1): void {
  levels[key] = (levels[key] ?? 0) + amount;
}

function fuse(player: Player, bag: number): void {
  // Comes first, so that a refusal stops the fusion before the count or any ring has changed.
  payOn(SoulTab.Rings, player, rulesOf(player).rings.fuse(soulIndexOf(bag)));
  add(souls.of(player).rings.fuseTimes, soulIndexOf(bag));
  for (const ring of stacksIn(player, bag)) {
    // Each worn ring rises by one level and stops at TOP_RING_LEVEL. A ring without a level counts
    // as 0 and becomes 1.
    updateStack(player, ring, { p3: Math.min(TOP_RING_LEVEL, (ring.p3 ?? 0) + 1) });
  }
}

/** Loot names only a goods id, so a ring takes its traits from its template on arrival. */
function stampNewRings(player: Player): void {
  for (const ring of stacksIn(player, BagType.SoulRings)) {
    // A missing p3 marks a ring that has just arrived. Rings that have one are passed over, or
    // every new ring would throw the others back to their starting level.
    if (ring.p3 === undefined) updateStack(player, ring, newRingTraits(templateOf(ring.tid)));
  }
}

const ringBag = (bag: number): WornBag => ({
  bag,
  sonTypes: GoodsMasterType.SoulRings.flatMap((master) =>
    GoodsSonTypeArray.SOULRING_EQUIP_TYPE_ARRAY.map((part) => master * SUB_TYPES_PER_MASTER + part),
  ),
  partOf: subTypeOf,
  // Answers a message key when the ring may not be worn and undefined when it may.
  fault(player, template) {
    const index = soulIndexOf(bag);
    if (!rulesOf(player).rings.isOpen(index)) return "soul31";
    // Judged by the traits the template gives a new ring, not by the level this ring may have
    // reached through fusing.
    return acceptsRing(index, { tid: template.tid, ...newRingTraits(template) }) ? undefined : "soul_ring_too_old";
  },
});

function bodyBag(bag: number): WornBag {
  // Searches the table whenever it is asked, for the reason given at sonTypes below.
  const bodyOfBag = () => rowsOf(SoulType.body).find((body) => wornBagOf(body) === bag);
  return {
    bag,
    /** Asked for late, since the tables load after the features. */
    get sonTypes() {
      const body = bodyOfBag();
      return body ? partsOf(body) : [];
    },
    fault(player) {
      const body = bodyOfBag();
      // A bag for which no body is found counts as locked.
      const mayWear = body && isOpen(player, TAB_SWITCHES[SoulTab.Body]) && rulesOf(player).bodies.isUnlocked(body);
      return mayWear ? undefined : "soul_body_locked";
    },
  };
}

/**
 * Limits requests to the ring bags, so the handlers can turn the number into a soul index without
 * a check of their own.
 */
const soulBag = arg.oneOf(SOUL_RING_BAGS);

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_SOUL_GOODS"),
  onLogin(player) {
    for (const push of Object.values(PUSHES)) push(player);
  },
  wornBags: [...SOUL_RING_BAGS.map(ringBag), ...SOUL_BODY_BAGS.map(bodyBag)],
  cardStars: {
    [SoulType.body]: (player, bodyType) => rulesOf(player).bodies.star(bodyType),
    [SoulType.force]: (player, soul) => rulesOf(player).force.getSoulPowerGrade(soul),
  },
  packChecks: {
    [FORCE_PACK_TYPE]: (player, pack) => ensure(rulesOf(player).force.hasEarned(pack), "the force is too low"),
  },
  attributes(player) {
    const { rings, force, bodies } = rulesOf(player);
    // Ring rules count souls from index 0 and force rules from 1, hence the added one.
    return [
      ...soulIndexes().flatMap((index) => [rings.attrs(index), force.attrs(index + 1)]),
      ...rowsOf(SoulType.body).map((body) => bodies.attrs(body)),
    ];
  },
  requests: [
    on(SoulRequest.unlock, [soulBag], (player, bag) => {
      payOn(SoulTab.Rings, player, rulesOf(player).rings.unlock(soulIndexOf(bag)));
      // Written after the payment. Unlocking an open soul is refused before this, so a bag is not
      // listed twice.
      souls.of(player).rings.openBags.push(bag);
    }),
    on(SoulRequest.fuse, [soulBag], fuse),
    on(SoulRequest.bigSkill, [soulBag], (player, bag) => {
      payOn(SoulTab.Rings, player, rulesOf(player).rings.raiseBigSkill(soulIndexOf(bag)));
      add(souls.of(player).rings.bigSkills, soulIndexOf(bag) + 1);
    }),
    on(SoulRequest.feed, [arg.count, arg.oneOf([0, 1])], (player, soul, oneKey) => {
      const items = payOn(SoulTab.Skills, player, rulesOf(player).force.feed(soul, oneKey === 1));
      // Every item paid is worth one point of experience, so feeding 5 items adds 5.
      add(souls.of(player).force.exp, soul, items);
    }),
    on(SoulRequest.learnSkill, [arg.count], (player, sonType) => {
      payOn(SoulTab.Skills, player, rulesOf(player).force.learn(sonType));
      add(souls.of(player).force.skills, sonType);
    }),
    on(SoulRequest.takePills, [arg.count, arg.oneOf(PILL_KINDS)], (player, soul, kind) => {
      const count = payOn(SoulTab.Skills, player, rulesOf(player).force.takePills(soul, kind));
      const { pills } = souls.of(player).force;
      // Pills are counted by soul and then by kind, and the inner record must exist before add can
      // write to it.
      pills[soul] ??= {};
      add(pills[soul], kind, count);
    }),
    on(SoulRequest.raiseBody, [arg.count], (player, bodyType) => {
      // An unknown body type is refused here, before the rules are asked about it.
      const body = found(rowOf(SoulType.body, bodyType), "no such body");
      payOn(SoulTab.Body, player, rulesOf(player).bodies.raise(body));
      add(souls.of(player).bodyStars, bodyType);
    }),
  ],
  listeners: [
    when(goodsGained, (player, goods) => {
      if (goods.some(({ tid }) => templateOf(tid).nbtype === BagType.SoulRings)) stampNewRings(player);
    }),
  ],
});
