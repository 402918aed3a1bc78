import { adornments } from "./adornments";
import { arms } from "./arms";
import { attire } from "./attire";
import { beasts } from "./beasts";
import { belongings } from "./belongings";
import { bones } from "./bones";
import { chests } from "./chests";
import { creatures } from "./creatures";
import { flowers } from "./flowers";
import { heavyArms } from "./heavyArms";
import { household } from "./household";
import { people } from "./people";
import { places } from "./places";
import { signs } from "./signs";
import { stones } from "./stones";
import { tokens } from "./tokens";
import { vessels } from "./vessels";
import { writings } from "./writings";

/** The game's own silhouettes, for what the stock ones draw after the fashion of another world. */
export const silhouettes: Record<string, () => string> = {
  ...adornments,
  ...arms,
  ...attire,
  ...beasts,
  ...belongings,
  ...bones,
  ...chests,
  ...creatures,
  ...flowers,
  ...heavyArms,
  ...household,
  ...people,
  ...places,
  ...signs,
  ...stones,
  ...tokens,
  ...vessels,
  ...writings,
};
