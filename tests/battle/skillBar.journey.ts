/*
 * Counts the skill buttons on screen as a new account advances and after a reload, then for the
 * veteran account.
 */
import { expect, journey } from "@tests/driver";

/**
 * The four learned skills and the borrowed transformation.
 */
const WITH_TRANSFORMATION = 5;

journey(
  "a new player learns four skills over the first chapters, borrows the transformation, and keeps them",
  async ({ game }) => {
    await game.login("ann");
    expect(await game.count("SkillToolItem")).toBe(1);

    await game.gm("chapter 5");
    expect(await game.count("SkillToolItem")).toBe(WITH_TRANSFORMATION);

    // The page starts afresh here, so a count held in the page's memory alone would not pass.
    await game.reload();
    expect(await game.count("SkillToolItem")).toBe(WITH_TRANSFORMATION);
  },
);

journey("the veteran has all four", async ({ game }) => {
  await game.login("veteran");
  expect(await game.count("SkillToolItem")).toBe(4);
});
