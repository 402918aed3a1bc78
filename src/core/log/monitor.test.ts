/*
 * Checks the error reports and the drawing monitor by what reaches the platform and the console,
 * both replaced by mocks. The reporter remembers places for as long as the module lives, so tests
 * that share it need stacks of their own.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { GConfig } from "../GConfig";
import { ErrorReporter } from "./ErrorReporter";
import { PerformaceManager, WatchKind } from "./PerformaceManager";
import { vyr } from "./vyr";

it("reports the head of an error's stack once for each place", () => {
  const gameReport = vi.fn();
  vi.stubGlobal("vyrPlatSdk", { gameReport });
  // `B` has the same second line as `A` and so counts as the same place, while a text of one line
  // is its own place. The empty stack goes unreported.
  for (const stack of ["A\nat x\n3\n4\n5", "B\nat x", "one line", "another line", "one line", ""]) {
    ErrorReporter.reportErrorInfo(stack);
  }
  expect(gameReport.mock.calls.map(([, report]) => report)).toEqual(
    ["A|at x|3|4", "one line", "another line"].map((text) => ({ code: 100, text })),
  );
});

it("reports logged failures too, but no plain warning", () => {
  const gameReport = vi.fn();
  vi.stubGlobal("vyrPlatSdk", { gameReport });
  for (const level of ["warn", "error"] as const) vi.spyOn(console, level).mockImplementation(() => {});
  ErrorReporter.watchLog();
  onTestFinished(() => void Object.assign(GConfig, { WARN_CALL: undefined, ERROR_CALL: undefined }));
  vyr.warn("Slow");
  // The error's stack brings line breaks into the line, which is what sets it apart from the plain
  // warning.
  vyr.warn("Listener", new Error("failed"));
  vyr.error("Unreadable");
  expect(gameReport.mock.calls.map(([, { text }]) => text.split("|")[0])).toEqual([
    "Listener Error: failed",
    "Unreadable",
  ]);
});

it("logs each bad case of the visible screens once, and keeps the worst", () => {
  const lines: string[] = [];
  for (const level of ["log", "warn"] as const) vi.spyOn(console, level).mockImplementation((line) => lines.push(line));
  const monitor = new PerformaceManager();
  monitor.registerLog(WatchKind.DrawCalls, 1);
  monitor.registerLog(WatchKind.DrawCalls, 2, { visible: false });
  monitor.registerLog(WatchKind.DrawCalls, 3, { visible: true });
  // 250 is not beyond the limit of 250, and the second 251 repeats a value already logged.
  for (const drawCalls of [250, 401, 251, 251]) monitor.checkDrawCalls(drawCalls);
  expect(lines).toEqual(["当前界面组合DC 异常 1_3_;dc为401", "当前界面组合DC 偏高 1_3_;dc为251"]);
  expect(monitor.watches[WatchKind.DrawCalls].worst.get("1_3_")).toBe(401);

  monitor.registerLog(WatchKind.FrameRate, 1);
  // 40 frames of 25 ms make exactly 1000 ms, so `fps` becomes 40, which is under 45.
  for (let frame = 0; frame < 40; frame++) monitor.updateFps(25);
  monitor.checkFpsCalls();
  expect(lines.at(-1)).toBe("当前界面组合帧率 异常 1_;fps为40");
});
