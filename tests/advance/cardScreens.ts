import type { CardSystem } from "@/advance/shared/CardSystem";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { Game } from "../driver";
import type { Screen } from "../driver/sweep/defineScreens";
import { dismissShows, grow } from "./cardSteps";

/** Every page and pop-up of a card system's frame: as a new player finds them, and well grown. */
export function cardScreens(system: CardSystem): Record<string, Screen> {
  const { name, screen: frame, types, poolPill, operations } = system;
  const gradePopups = {
    attrs: "attrBtn",
    ...((operations.skill || types.step) && { skill: "godSkillBtn" }),
    ...(poolPill && { pool: "pillBtn" }),
    ...(types.talent && { talent: "TalentItem[0]" }),
  };
  const fetters = types.fetter && { fetters: "TabRow > 羁绊" };
  const grownFetters = types.fetter && { fetters: { open: "TabRow > 羁绊", popups: { skill: "skillBtn" } } };
  const cardPopups = {
    attrs: "attrBtn",
    ...(operations.pill && { pill: "StarSwallowBtn[0]" }),
    ...(types.awake && { awake: "awakeBtn" }),
  };

  async function openGrown(game: Game): Promise<void> {
    await game.onServer((player) => grow(player, system));
    await dismissShows(game);
    await game.openFrame(frame);
  }

  /** The page may open at a card that has yet to be activated, and has few controls. */
  async function openOwnedCard(game: Game): Promise<void> {
    const owned = await game.onServer(() => rowsOf(types.card)[0]?.name);
    await game.tap("TabRow > 幻化");
    // Cards of another kind may come first.
    if (!(await game.sees(`cardList > ${owned}`))) await game.tap("CardKindTab[1]");
    await game.tap(`cardList > ${owned}`);
  }

  return {
    [name]: { frame, tabs: { cards: "TabRow > 幻化", ...fetters } },
    [`${name}Grown`]: {
      frame,
      open: openGrown,
      popups: gradePopups,
      tabs: { cards: { open: openOwnedCard, popups: cardPopups }, ...grownFetters },
    },
  };
}
