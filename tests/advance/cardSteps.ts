import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import type { Player } from "@sandbox/server/runtime";
import { fireSystem } from "@/advance/fire/fireSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import type { Game } from "../driver";
import { feedToCap } from "./fireSteps";

const GROWN_GRADE = 26;

/** Spends the veteran's goods: a track well begun, and a first card with all its stars and pills. */
export function grow(player: Player, system: CardSystem): void {
  const account = new CardAccount(player, system);
  const { rules } = account;
  const values = { son: 1, kind: 0, oneKey: 1 };
  while (rules.star(1).ok) cardOperations.star(account, values);
  while (account.getGrade() < GROWN_GRADE && rules.grade().ok) cardOperations.grade(account, values);
  if (system === fireSystem) feedToCap(player);
  if (rules.allPills(1).ok) cardOperations.allPills(account, values);
}

/** Closes the presentations of new cards. */
export async function dismissShows(game: Game): Promise<void> {
  await game.advance(1500);
  while (await game.sees("GoodsAwardAvatarFrame")) {
    await game.evaluate(({ find }) => find("GoodsAwardAvatarFrame").dispose());
    await game.advance(1500);
  }
}

/** Confirms the announcement of a new step, and declines the pack that some systems offer after it. */
export async function confirmStep(game: Game): Promise<void> {
  await game.tap("okBtn");
  await game.advance(600);
  if (await game.sees("PushPackFrame")) await game.tap("PushPackFrame > closeBtn");
}
