/*
 * Names three outputs, each with its item and the key of its label, and builds the cell that shows
 * one item above its amount. The amount comes in as finished text, so rounding and units are up to
 * the caller.
 */
import { Currency } from "@/core/goods/currencies";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { column, type DisplayObject } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { bodyText, ONE_LINE, spacing } from "@/widgets/theme";

/** The kinds of output by which world chapters are compared. */
export const COMPARED_OUTPUT = [
  { kind: "exp", tid: Currency.gp, label: "offline15" },
  { kind: "zq", tid: Currency.fairyism, label: "offline16" },
  { kind: "aura", tid: Currency.lingqi, label: "offline17" },
] as const;

/** An item, with its hourly amount beneath. */
export function outputCell(tid: number, amount: string): DisplayObject {
  // The flex share lets cells set side by side divide the width evenly.
  return column(
    { flex: 1, align: "center", gap: spacing.xs },
    goodsItem({ size: 56, data: new GoodsInfo(tid) }),
    bodyText({ ...ONE_LINE, size: 16, text: Language.getString("114", amount) }),
  );
}
