/*
 * Follows the sample links through a choice and through an alert, with their switch first off and
 * then on. The links must be added first, under the same switch id that the gm commands use.
 */
import { expect, journey } from "@tests/driver";

const SWITCH = 9000;

journey("a link with several places lets the player choose, and obeys the server's switch", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ addSampleLinks }, switchId) => addSampleLinks(switchId), SWITCH);

  await game.gm(`disable ${SWITCH}`);
  await game.evaluate(({ TaskHelp }) => TaskHelp.skip("9001,9002"));
  await game.tap("丹房");
  await game.until(/该功能暂时关闭/);
  // The choice is gone even though the chosen link was refused.
  expect(await game.sees("TaskSkipPopUI")).toBe(false);

  await game.gm(`enable ${SWITCH}`);
  await game.evaluate(({ Alert }) => Alert.showJump("前往采集", { jumpid: 9001 }));
  await game.tap("前往采集");
  await game.until("已到后山");
  await game.until(async () => !(await game.sees("JumpAlert")));
});
