import { UpgradeType } from "@/advance/shared/UpgradeType";
import type { UpgradeTemp } from "@/core/config/rows";
import { companionColumns } from "../warband/divine/legion";
import { artifactColumns } from "./artifacts";
import { awakeColumns } from "./awakening";
import { legendColumns } from "./legend";
import type { Companion } from "./roster";
import { storyColumns } from "./stories";
import { substituteColumns } from "./substitutes";
import { talentColumns } from "./talents";

/** What a single subject, such as awakening or talents, adds to the row of a companion's card. */
export type CardColumns = (companion: Companion) => Partial<UpgradeTemp>;

/** Each subject has its columns and its goods in a file of its own. */
const SUBJECTS: readonly CardColumns[] = [
  substituteColumns,
  storyColumns,
  awakeColumns,
  talentColumns,
  legendColumns,
  artifactColumns,
  ({ quality, element }) => companionColumns(quality, element),
  ({ ofStars, isSecret }) => ({
    preMasType: ofStars ? UpgradeType.StarSign : undefined,
    hide: isSecret ? 1 : undefined,
  }),
];

export const furtherColumns: CardColumns = (companion) =>
  Object.assign({}, ...SUBJECTS.map((columnsOf) => columnsOf(companion)));
