import type { Player } from "@sandbox/server/runtime";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import type { Feeding } from "@/shikigami/growth/state/RoyalSoulState";
import { ShikigamiRecords } from "@/shikigami/model/protocol";
import { pay } from "../advance/shared/CardAccount";
import { shikigami } from "./shikigami";

/** Feeds a part what its verdict takes. Answers whether that completes its next grade. */
export function feedPart(
  player: Player,
  family: keyof ShikigamiRecords["fedParts"],
  part: number,
  { fed, need }: Feeding,
  verdict: Verdict,
): boolean {
  const total = fed + pay(player, verdict);
  const records = shikigami.of(player);
  // A record from before parts kept their food lacks it.
  records.fedParts ??= new ShikigamiRecords().fedParts;
  records.fedParts[family][part] = total % need;
  return total >= need;
}
