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
import { ConditionType } from "@/core/conditions/ConditionType";
import type { LuckTemplate } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { type DrawCost, drawCost } from "@/draw/shared/prices";
import { drawScores, formatPrize, parseGuarantees, parsePools } from "@/draw/shared/prizes";
import {
  CostKind,
  DrawPush,
  DrawRequest,
  type DrawResult,
  type DrawSource,
  type DrawTypeInfo,
  LuckType,
} from "@/draw/shared/protocol";
import { charge, countOf, give } from "../../core/goods/inventory";
import { ensureOpen } from "../../core/switches";
import { cardBacks, type Drawn, type DrawTerms, drawPrize } from "./drawPrizes";
import { refusableBySource } from "./refusable";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** The draws of the luck table that this feature offers, by luck type. */
    draws?: Readonly<Record<number, DrawRules>>;
    /** The share that a player saves on the item prices of a luck type. */
    drawReduction?(player: Player, type: number): number;
  }
}

/** What the kit cannot read in a draw's row. */
export interface DrawRules {
  /** The switch that opens it. */
  switchId?: number;
  /** How many may be drawn at once; 1 and 10 unless told otherwise. */
  counts?: readonly number[];
  /** Refuses what else stands in the way. */
  check?(player: Player, draws: number): void;
  /** Draws once where even the next prize depends on the last. It counts the draw in the record. */
  prize?(player: Player, info: DrawTypeInfo): Drawn;
  /** The configuration value with the pools of the player's step, after `made` draws of those bought together. */
  pools?(player: Player, made: number): string;
  promised?: DrawTerms["promised"];
  /** In place of the row's price. */
  cost?(player: Player, draws: number): DrawCost | undefined;
  /** In place of what the row says of the prizes. */
  terms?(player: Player): Partial<DrawTerms>;
}

const USUAL_COUNTS = [1, 10];
const TEN = 10;
/** A client that never reports may not fill the record: the goods are in the bag in any case. */
const MOST_KEPT = 5;

export const draws = playerRecord("draws", () => ({
  info: {} as Record<number, DrawTypeInfo>,
  /** The results that the player has not seen. */
  unseen: [] as DrawResult[],
  lastResult: 0,
}));

export const drawn = serverEvent<[type: number, prizes: Drawn[]]>();

export function drawInfo(player: Player, type: number): DrawTypeInfo {
  const { info } = draws.of(player);
  info[type] ??= {};
  return info[type];
}

export const pushDrawInfo = (player: Player, type: number): void =>
  player.push(DrawPush.info, { [type]: drawInfo(player, type) });

export function termsOf(
  row: LuckTemplate,
  { pools, promised, terms }: DrawRules = {},
  player?: Player,
  made = 0,
): DrawTerms {
  const name = (player && pools?.(player, made)) ?? row.pools ?? "";
  return {
    pools: parsePools(TemplateManager.getConfigText(name)),
    guarantees: parseGuarantees(row.pity),
    promised,
    ...(player && terms?.(player)),
  };
}

/** Keeps the prizes until the client has shown them, and sends them. */
function deliver(player: Player, type: number, prizes: readonly Drawn[], isNew: (tid: number) => boolean): void {
  const record = draws.of(player);
  record.lastResult++;
  const result: DrawResult = {
    t: type,
    n: record.lastResult,
    i: prizes.map(({ tid, count, luck }) =>
      formatPrize({ tid, count, luck, backs: cardBacks(player.world, tid), isNew: isNew(tid) }),
    ),
  };
  record.unseen = [...record.unseen, result].slice(-MOST_KEPT);
  player.beforeCommit(() => player.push(DrawPush.result, result));
}

/** For the draws that choose their prizes themselves: who has seen many results sees no more intros. */
export function countDraws(player: Player, type: DrawSource, count: number): void {
  const info = drawInfo(player, type);
  info.total = (info.total ?? 0) + count;
  pushDrawInfo(player, type);
}

/** Gives what was drawn, and has it shown: for the draws that choose their prizes themselves. */
export function award(player: Player, type: number, prizes: readonly Drawn[]): void {
  const goods: GoodsAmount[] = prizes.map(({ tid, count }) => ({ tid, count }));
  const before = new Set(goods.filter(({ tid }) => countOf(player, tid) > 0).map(({ tid }) => tid));
  give(player, mergeGoods(goods), GoodsReason.Quiet);
  deliver(player, type, prizes, (tid) => !before.has(tid));
  drawn.emit(player, type, [...prizes]);
}

function countLuck(info: DrawTypeInfo, prizes: readonly Drawn[]): void {
  if (prizes.length !== TEN) return;
  const luck = sumOf(prizes, (prize) => prize.luck * TEN) + prizes.length;
  info.mhma = Math.max(info.mhma ?? 0, luck);
  info.mhmi = Math.min(info.mhmi ?? luck, luck);
}

/** Draws from the luck table: for a request of its own, too. */
export function draw(player: Player, type: DrawSource, kind: CostKind, count: number): void {
  const { list } = player.world.features;
  const row = found(TemplateManager.getLuckTemplete(type), "no such draw");
  const rules = found(list.find((feature) => feature.draws?.[type])?.draws?.[type], "not drawn in this way");
  if (rules.switchId) ensureOpen(player, rules.switchId);
  ensure((rules.counts ?? USUAL_COUNTS).includes(count), "not so many at once");
  rules.check?.(player, count);

  const reduction = sumOf(list, (feature) => feature.drawReduction?.(player, type) ?? 0);
  const cost = found(rules.cost ? rules.cost(player, count) : drawCost(row, kind, count, reduction), "no such price");
  charge(player, [{ tid: cost.id, count: cost.count }], GoodsReason.Use);

  const info = drawInfo(player, type);
  const prizes = Array.from(
    { length: count },
    (_, made) => rules.prize?.(player, info) ?? drawPrize(player.world, info, termsOf(row, rules, player, made)),
  );
  info.rc = (info.rc ?? 0) + count;
  countLuck(info, prizes);
  pushDrawInfo(player, type);
  award(player, type, prizes);
}

function forget(player: Player, shown: number): void {
  const record = draws.of(player);
  record.unseen = record.unseen.filter(({ n }) => n !== shown);
}

export default defineServerFeature({
  requests: [
    on(
      DrawRequest.draw,
      [arg.count, 1, arg.oneOf(Object.values(CostKind)), arg.count],
      (player, type, _op, kind, count) => refusableBySource(draw)(player, type, kind, count),
    ),
    on(DrawRequest.shown, [arg.count], forget),
  ],
  onLogin(player) {
    const { info, unseen } = draws.of(player);
    player.push(DrawPush.info, info);
    for (const result of unseen) player.push(DrawPush.result, result);
  },
  conditions: {
    [ConditionType.DrawScore]: (player) => drawScores(drawInfo(player, LuckType.Gold)).draws,
    [ConditionType.UnluckyScore]: (player) => drawScores(drawInfo(player, LuckType.Gold)).unlucky,
    [ConditionType.LuckyScore]: (player) => drawScores(drawInfo(player, LuckType.Gold)).lucky,
  },
});
