import type { CampTemp } from "@/pve/campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";

/** A boss of the shura realm by its rank there. */
export class ShuraBossItem extends BossCampItem {
  protected override noteOf(camp: CampTemp): string {
    return super.noteOf(camp) || (camp.title ?? "");
  }
}
