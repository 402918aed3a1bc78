import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";

/** A round button at the edge of the couple's page. */
export interface CoupleDoor {
  /** A text key. */
  label: string;
  picture: string;
  /** Which edge it stands at, and lower comes first. */
  side: "left" | "right";
  order: number;
  open(): void;
  /** Asked again whenever the marriage changes, or the dot may. */
  shown?(): boolean;
  redDot?: RedDot;
  /** Makes the button a flask that shows how much of what it takes the player has, in whole per cent. */
  progress?(): number;
  /** What the flask calls out while its dot is lit, as a text key. */
  call?: string;
}

/** What the couple's page leads to, by the part name of the button. A feature adds its own. */
export const coupleDoors = new Registry<string, CoupleDoor>("doors of the couple's page");
