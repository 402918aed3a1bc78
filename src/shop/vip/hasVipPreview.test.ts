/*
 * Tests when the preview is offered, using the conditions feature and the VIP model without its
 * screens.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import conditions from "@/core/conditions/feature";
import feature from "./feature";
import { hasVipPreview } from "./hasVipPreview";

// Dropping `register` and `start` leaves out buttons and listeners, while the model behind
// `App.vip` stays.
await startTestApp(conditions, { ...feature, register: undefined, start: undefined, frames: {}, popups: {} });

// The first two rows differ only in chapter, 29 against 30, and pin where the promise begins; the
// last shows that grade 10 ends the offer.
it.each([
  { chapter: 29, svip: 0, shown: false },
  { chapter: 30, svip: 0, shown: true },
  { chapter: 1, svip: 1, shown: true },
  { chapter: 30, svip: 10, shown: false },
])("offers the preview in chapter $chapter with grade $svip: $shown", ({ chapter, svip, shown }) => {
  Object.assign(App.playerVo, { chapter, svip });
  expect(hasVipPreview()).toBe(shown);
});
