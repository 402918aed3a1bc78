/*
 * Checks the powers written in the event rows against the chapters' power curve. Rows are read
 * back from the loaded tables, so loadGameData must have run first. A story event is compared with
 * its boss's chapter, the others with the chapter where they are met.
 */
import { powerAtChapter, powerForFoe } from "@sandbox/server/social/people/progress";
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { EventType } from "@/pve/events/protocol";
import { conditionsOfId, EventCondition } from "@/pve/events/rules";

beforeAll(loadGameData);

const events = (): readonly TriggerEventTemp[] => TemplateManager.getRows("triggereventtemp");

it("tells of every story's fight the power that it takes", () => {
  const fights = events().filter(({ type }) => type === EventType.Story);
  expect(fights.length).toBeGreaterThan(5);
  for (const { name, p3, p6 = 0 } of fights) {
    const { chapter = 0 } = TemplateManager.getRow("bosstemp", p6) ?? {};
    // The row's power was rounded to hundreds, so the quotient is only near one; it may be off by
    // less than 0.005.
    expect(Number(p3) / powerForFoe(chapter), name).toBeCloseTo(1, 2);
  }
});

it("asks by the road for a power that whoever has neglected himself lacks there, and nobody else", () => {
  const shares = events().flatMap(({ chapter, type, p2, fincondid }) => {
    const powers = conditionsOfId(fincondid).flatMap(({ ctype, cvalue }) =>
      ctype === EventCondition.Power ? cvalue : [],
    );
    if (type === EventType.TowerBoss) powers.push(p2 ?? 0);
    return chapter ? powers.map((power) => power / powerAtChapter(chapter)) : [];
  });
  // Keeps an empty list from passing: Math.min of nothing is Infinity and Math.max is -Infinity,
  // which both satisfy the bounds below.
  expect(shares.length).toBeGreaterThan(1);
  expect(Math.min(...shares)).toBeGreaterThan(0.6);
  expect(Math.max(...shares)).toBeLessThan(0.9);
});
