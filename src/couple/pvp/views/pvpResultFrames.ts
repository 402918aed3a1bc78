/*
 * Builds the rows that the win and the lose frame share: a line of words, then the two couples
 * face to face, the player's first. Who has fallen is read from `App.cp.cpPvpDeathUids`, which
 * `MapCpPvpObiter` fills as rivals vanish from the map and, for the player's pair, when the result
 * arrives. The two exported classes differ just in their id, look and words.
 */
import { type ResultLook, ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { column, type DisplayObject, group, row } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { heading, ONE_LINE, outlinedText, spacing, stamp } from "@/widgets/theme";
import { pairOfPlayer } from "../pairs";

const HEAD = 68;

/** A fighter's head, dark and struck through if he has fallen. */
function member({ name, ...look }: ReturnType<typeof pairOfPlayer>[number], isDead: boolean): DisplayObject {
  const head = headView({ size: HEAD });
  // The name is split off from `look`, as the head takes the rest and the text below takes the
  // name.
  head.set({ player: look, filters: isDead ? [UIFilter.getDarkFilter()] : [] });
  const dead = stamp("cppvp_fallen", "red", { horizontalCenter: 0, verticalCenter: 0, visible: isDead });
  return column(
    { gap: 2, align: "center", width: 110 },
    group({ width: HEAD, height: HEAD }, head, dead.set({ scaleX: 0.7, scaleY: 0.7 })),
    outlinedText({ ...ONE_LINE, size: 15, text: name, maxWidth: 110 }),
  );
}

/** How a duel of two couples ended, and who of the four still stands. */
abstract class CpPvpResultFrame extends BaseResultFrame {
  constructor(
    id: string,
    look: ResultLook,
    private readonly words: string,
  ) {
    // `words` is a language key; it becomes text in `createRows`.
    super(id, look);
  }

  protected override createRows(): DisplayObject[] {
    const { cpPvpEnemyInfo, cpPvpDeathUids } = App.cp;
    const side = (pair: ReturnType<typeof pairOfPlayer>) =>
      row({ gap: 0 }, ...pair.map((fighter) => member(fighter, cpPvpDeathUids.includes(fighter.uid))));
    // A rival's name is optional in the message, while a `Fighter` needs one, so a missing name
    // becomes an empty text.
    const rivals = cpPvpEnemyInfo.map(({ name = "", ...look }) => ({ name, ...look }));
    return [
      resultLine(Language.getString(this.words)),
      row({ justify: "center", gap: spacing.xs }, side(pairOfPlayer()), heading("cppvp_versus"), side(rivals)),
    ];
  }
}

export class CpPvpWinFrame extends CpPvpResultFrame {
  constructor() {
    super("CpPvpWinFrame", ResultLooks.victory, "cppvp_won");
  }
}

export class CpPvpLoseFrame extends CpPvpResultFrame {
  constructor() {
    super("CpPvpLoseFrame", ResultLooks.defeat, "cppvp9");
  }
}
