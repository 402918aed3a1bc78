/*
 * Lists a person's phantoms with their joint power, under `pgsi`. An account holds both for a
 * player; for a resident they follow from `growthOf`.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import type { PhantomsShown } from "@/advance/phantom/PhantomRecords";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { PhantomAccount } from "../../advance/phantom/PhantomAccount";
import { isResident, type Person } from "../people/people";
import { growthOf } from "./growth";

function phantomsOf(person: Person): PhantomsShown {
  if (isResident(person)) {
    // Takes rows from the top, so a resident gains phantoms in the order of the table. Each counts
    // with one star in the power.
    const cards = rowsOf(phantomSystem.types.card).slice(0, growthOf(person, phantomSystem).cards);
    return {
      pgs: cards.map(({ sonType }) => sonType),
      cap: powerOf(sumAttrs(cards.map((card) => starAttrs(card, 1)))),
    };
  }
  const account = new PhantomAccount(person);
  return { pgs: account.activeCards().map(({ sonType }) => sonType), cap: account.power };
}

export default defineServerFeature({ profile: (person) => ({ pgsi: phantomsOf(person) }) });
