import { Language } from "@/core/text/Language";
import { godwareCard, godwareRow } from "../../godware/rules";
import { Seat } from "../../palace";

/** @param standing The text of what the person shown is to the seat, if anybody is. */
export function seatName(seat: number, standing?: string): string {
  const name = Language.getString(`yc_27_${seat}`);
  return standing ? Language.getString(standing, name) : name;
}

/** How the seat is won. */
export function seatWay(seat: number): string {
  if (seat === Seat.Emperor) return Language.getString("lxsq24");
  return Language.getString("lx36", Language.getString(`lx34_${seat}`), seatName(seat));
}

/** What only the holder of a seat can do. */
export function seatPrivilege(seat: number): string {
  const godware = godwareRow(seat);
  const card = godware && godwareCard(godware);
  return card ? Language.getString("lx_privilege", card.name ?? "") : "";
}
