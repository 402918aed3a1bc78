import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { expect, it } from "vitest";
import { ownerOf } from "@/advance/shared/growthOwners";
import { FULLY_FED_CONDITION } from "@/advance/shared/protocol";
import { takersOf } from "@/advance/shared/rules/fullyFed";
import { TemplateManager } from "@/core/config/TemplateManager";

/** Without an answer, a track seems never to be complete, and what it leaves over stays in the bag for good. */
it("knows on both sides how far all has come that takes the same goods", async () => {
  const { onServer } = await startHeadlessGame();
  const shared = TemplateManager.getRows("forgetemp").filter(
    ({ conditionType }) => conditionType === FULLY_FED_CONDITION,
  );
  const types = [...new Set(shared.flatMap(({ nmat }) => takersOf(nmat).map(({ masType }) => masType)))];
  expect(types.length).toBeGreaterThan(0);
  expect(types.filter((type) => !ownerOf(type).star)).toEqual([]);
  const answered = onServer(({ world }) =>
    world.features.having("cardStars").flatMap(({ cardStars }) => Object.keys(cardStars)),
  );
  expect(types.filter((type) => !answered.includes(String(type)))).toEqual([]);
  expect(shared.filter(({ nmat }) => takersOf(nmat).length === 0)).toEqual([]);
});
