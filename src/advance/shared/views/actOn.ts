import { showTip } from "@/core/common/notices";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import type { Verdict } from "../rules/Verdict";

/** Runs the action if the verdict allows it. Otherwise shows where to get what is missing, or says why not. */
export function actOn(verdict: Verdict, action: () => void): void {
  if (verdict.ok) action();
  else if (verdict.missing) OutputAlert.show(verdict.missing.tid, verdict.missing.count);
  else if (verdict.tip) showTip(verdict.tip, ...verdict.args);
}
