/*
 * Tests the pets through real pushes to a test app that holds only this feature's manager and
 * proxy. Both tests share that app, so the records left by the first are still there in the
 * second.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { PetManager } from "./PetManager";
import { PetMsgProxy } from "./PetMsgProxy";
import { PetPush } from "./protocol";

const app = await startTestApp(defineFeature({ models: () => ({ pet: PetManager.instance }), proxies: [PetMsgProxy] }));

it("announces each track of a grade push, and then the push itself", () => {
  // Recording starts before the push, as the order of the two events is what is tested.
  const events = app.record(GEvent.PET_GRADE);
  app.push(PetPush.grade, { 1: 5, gp_1: 160 });
  expect(events).toEqual([["PET_GRADE", 1], ["PET_GRADE"]]);
  expect([App.pet.getGrade(), App.pet.getGradeExp()]).toEqual([5, 160]);
});

it("lists no attributes for a pet without a star, and then those of the pets' own rate", () => {
  const attackAt = (star: number) => {
    app.push(PetPush.stars, { 1: star });
    return sumAttrs(App.pet.attrsOf(App.pet.cardRow(1))).atk;
  };
  // The stars are pushed in this order, each replacing the last. Growth is not in proportion to
  // the star: three stars give 120, which is 1.5 times the 80 of one star.
  expect([0, 1, 3].map(attackAt)).toEqual([0, 80, 120]);
});
