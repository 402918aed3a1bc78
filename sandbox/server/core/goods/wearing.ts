import { ensure, found, type Player, serverEvent } from "@sandbox/server/runtime";
import type { GoodsTemp } from "@/core/config/rows";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsMove } from "@/core/goods/protocol";
import { refuseWithTip } from "../notices";
import { refreshPower } from "../player/power";
import { refuseFullBag, templateOf } from "./inventory";
import { findStack, freeSlots, type Stack, stacksIn, updateStack } from "./stacks";

/** A bag that the player fills by moving pieces into it, one piece for each son type. */
export interface WornBag {
  bag: number;
  sonTypes: readonly number[];
  /** Which place a piece takes, where several son types share one. */
  partOf?(tid: number): number;
  /** Why this player cannot wear the piece, as a text key. */
  fault?(player: Player, template: GoodsTemp): string | undefined;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    wornBags?: readonly WornBag[];
  }
}

/** A piece was put on or taken off. */
export const wornChanged = serverEvent<[bag: number]>();

/** Puts a piece on, or takes it off into its home bag. No other move exists. */
export function moveGoods(player: Player, { fb, tb, id }: GoodsMove): void {
  const piece = found(findStack(player, fb, id), "no such stack");
  const homeBag = templateOf(piece.tid).nbtype;
  ensure((fb === homeBag) !== (tb === homeBag), "a piece moves to or from its home bag");
  const worn = found(wornBag(player, fb === homeBag ? tb : fb), "nothing is worn there");

  if (fb === homeBag) putOn(player, piece, worn);
  else if (freeSlots(player, homeBag) > 0) updateStack(player, piece, { btype: homeBag });
  else refuseFullBag(piece.tid);

  refreshPower(player);
  wornChanged.emit(player, worn.bag);
}

/** The piece worn until now takes the slot that the new one leaves, so a full bag is no obstacle. */
function putOn(player: Player, piece: Stack, { bag, sonTypes, fault, partOf = sonTypeOf }: WornBag): void {
  ensure(sonTypes.includes(sonTypeOf(piece.tid)), "it is not worn there");
  const faultKey = fault?.(player, templateOf(piece.tid));
  if (faultKey) refuseWithTip(faultKey);

  const replaced = stacksIn(player, bag).find((other) => partOf(other.tid) === partOf(piece.tid));
  if (replaced) updateStack(player, replaced, { btype: piece.btype });
  updateStack(player, piece, { btype: bag });
}

function wornBag(player: Player, bag: number): WornBag | undefined {
  return player.world.features
    .having("wornBags")
    .flatMap(({ wornBags }) => wornBags)
    .find((worn) => worn.bag === bag);
}
