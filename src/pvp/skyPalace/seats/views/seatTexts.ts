import { Language } from "@/core/text/Language";
import { godwareCard, godwareRow } from "../../godware/rules";

/** @param standing The text of what the person shown is to the seat, if anybody is. */
export function seatName(seat: number, standing?: string): string {
  const name = Language.getString(`yc_27_${seat}`);
  return standing ? Language.getString(standing, name) : name;
}

/** What only the holder of a seat can do. */
export function seatPrivilege(seat: number): string {
  const godware = godwareRow(seat);
  const card = godware && godwareCard(godware);
  return card ? Language.getString("lx_privilege", card.name ?? "") : "";
}
