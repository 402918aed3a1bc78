import { showTip } from "@/core/common/notices";

/** No more attempts can be bought today. Whoever still holds some is not told that the day's are used up. */
export function tellSoldOut(held: number): void {
  showTip(held > 0 ? "304" : "campaign5");
}
