/*
 * Builds the server feature of a card system from its description. A request is checked against
 * the patterns of its operation, read into named values and passed to `cardOperations` with a
 * fresh account of the player. Attributes, conditions and star lookups also build an account at
 * each call, so they go by what is stored at that moment. At login the growth counters are pushed
 * first, then the record of each facet that has a channel.
 */
import { give } from "@sandbox/server/core/goods/inventory";
import { arg, on, type Player, type ServerFeature } from "@sandbox/server/runtime";
import type { RequestHandler } from "@sandbox/server/runtime/api/on";
import { type CardSystem, FACETS } from "@/advance/shared/CardSystem";
import { OPERATION_NAMES, type OperationName, type Pattern, readPattern } from "@/advance/shared/operations";
import { CardState } from "@/advance/shared/rules/CardState";
import { swallowedAttrs, systemAttrs } from "@/advance/shared/rules/cardAttrs";
import { isSecretKind } from "@/advance/shared/rules/cardKinds";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { systemConditions } from "@/advance/shared/systemConditions";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { GradeRewardRequest } from "@/guide/gradeReward/protocol";
import { CardAccount } from "./CardAccount";
import { cardOperations } from "./cardOperations";
import { inOneRecord } from "./inOneRecord";

const VETERAN_STOCK = { track: 2000, card: 12, poolPill: 30 } as const;

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  // Declaration merging adds these fields to the runtime's own interface. They are optional, so
  // features without cards remain valid.
  interface ServerFeature {
    /** The card system that this feature runs. */
    cardSystem?: CardSystem;
    /** The player's star of a card, by the card codes that this feature owns. */
    cardStars?: Readonly<Record<number, (player: Player, sonType: number) => number>>;
    /** The player's awake star by the awake line of a card, likewise. */
    cardAwakeStars?: Readonly<Record<number, (player: Player, awakeLine: number) => number>>;
    /** The power that a card gives, where that is not the one of its stars. */
    cardPowers?: Readonly<Record<number, (player: Player, sonType: number) => number>>;
  }
}

/** The whole server side of a card system. Spread it into `defineServerFeature`, beside what is the system's own. */
export function cardSystemFeature(system: CardSystem): ServerFeature & { requests: RequestHandler[] } {
  const accountOf = (player: Player) => new CardAccount(player, system);

  // An operation that the system doesn't describe yields an empty list, which `flatMap` drops, so
  // no handler is made for it.
  function handlerOf(name: OperationName): RequestHandler | [] {
    const operation = system.operations[name];
    if (!operation) return [];
    const [id, ...patterns] = operation;
    return {
      id,
      checks: patterns.map(checkOf),
      match(args) {
        const values = readPattern(patterns, args);
        // A function is returned only if the arguments fit the patterns. The account is built when
        // that function runs, not during matching.
        return values && ((player) => cardOperations[name](accountOf(player), values));
      },
    };
  }

  const claimGift = on(
    GradeRewardRequest.claim,
    [null, system.types.card, arg.natural],
    (player, _empty, _type, sonType) => {
      const account = accountOf(player);
      // The rule is asked before `takeGift` marks the gift as taken, and that mark is what turns
      // down a second claim. In the other order the first claim would meet its own mark.
      account.pay(account.rules.gift(sonType));
      give(player, account.takeGift(sonType), GoodsReason.Reward);
    },
  );

  // A system may have no talents, and spreading undefined into `cardStars` then adds no entry.
  const { talent } = system.types;
  return {
    cardSystem: system,
    requests: [...OPERATION_NAMES.flatMap(handlerOf), claimGift],
    attributes(player) {
      const account = accountOf(player);
      return [inOneRecord([...systemAttrs(account), swallowedAttrs(account)])];
    },
    conditions: Object.fromEntries(
      systemConditions(system).map(({ type, progress }) => [
        type,
        (player: Player, track?: number | string) => progress(accountOf(player), track),
      ]),
    ),
    cardStars: {
      [system.types.card]: (player, sonType) => accountOf(player).getStarGrade(sonType),
      ...(talent && { [talent]: (player: Player, sonType: number) => accountOf(player).getTalentGrade(sonType) }),
    },
    cardAwakeStars: { [system.types.card]: (player, line) => accountOf(player).getAwakeStar(line) },
    seedVeteran: (player) => give(player, veteranStock(system), GoodsReason.Quiet),
    onLogin(player) {
      const account = accountOf(player);
      // The counters go ahead of the records here as well, just as `write` pushes them before the
      // stars.
      account.pushGrowth();
      for (const facet of FACETS) {
        // A facet without a channel is stored but not sent.
        const channel = system.channels[facet];
        if (channel) player.push(channel.push, account.records[facet]);
      }
    },
  };
}

/**
 * A string in a pattern names a value and lets through a natural number; other entries stand for
 * themselves, and arrays are checked item by item. So `["son", 1]` becomes `[arg.natural, 1]`.
 */
function checkOf(pattern: Pattern): unknown {
  if (typeof pattern === "string") return arg.natural;
  return Array.isArray(pattern) ? pattern.map(checkOf) : pattern;
}

/** Without the cards of the secret kinds, so that the veteran has something left to come by, and those of godwares. */
function veteranStock(system: CardSystem): GoodsAmount[] {
  const { types, poolPill } = system;
  // A state without a player's records, used here only to look up rows.
  const state = new CardState(system);
  // The wanted count is multiplied by the row's own cost: 12 times a cost of 2 gives 24 items.
  // Rows without a cost are skipped.
  const itemsOf = (rows: readonly UpgradeTemp[], countOf: (row: UpgradeTemp) => number) =>
    rows.flatMap((row) => (row.cost ? { tid: costOf(row).tid, count: countOf(row) * costOf(row).count } : []));
  const cards = state.getAllTemp().filter(({ p4, sonType }) => !isSecretKind(Number(p4)) && !state.godwareRow(sonType));
  // A card whose highest grade is 1 gets its cost once, since further copies could raise nothing,
  // while other cards get it twelve times. The pool pill is added only where the system has one.
  return [
    ...itemsOf(rowsOf(types.grade), () => VETERAN_STOCK.track),
    ...itemsOf(cards, ({ maxgrade }) => (maxgrade > 1 ? VETERAN_STOCK.card : 1)),
    ...itemsOf(rowsOf(types.talent), () => 1),
    ...(poolPill ? [{ tid: poolPill, count: VETERAN_STOCK.poolPill }] : []),
  ];
}
