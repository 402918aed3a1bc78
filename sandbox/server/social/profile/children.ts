/*
 * Adds the person's children to the profile, under `ci`.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { childrenOfPerson } from "../../child/childrenOfPerson";

export default defineServerFeature({ profile: (person) => ({ ci: childrenOfPerson(person) }) });
