import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeType } from "../UpgradeType";
import { rowsOf } from "./upgradeRows";

/** The godware that brings a card, which then does not grow by itself. */
export const godwareOf = ({ masType, sonType }: UpgradeTemp): UpgradeTemp | undefined =>
  rowsOf(UpgradeType.Godware).find(({ p2, p3 }) => Number(p2) === masType && Number(p3) === sonType);
