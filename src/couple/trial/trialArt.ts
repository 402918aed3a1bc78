/** A picture of the trial's page: a plate and a title by the boss's set, a label by its weakness. */
export const trialArt = (kind: "name_back" | "name" | "lab", number: number): string =>
  `cptrial_json.cptrial_${kind}_${number}_png`;
