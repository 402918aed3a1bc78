const emptySummary = () => ({ c: 0, cap: 0, use: 0, ts: 0, a: 0 });

/** One summary for each advance system of another player; `cap` is its power. */
export class OtherSuperVo {
  w = emptySummary();
  wing = emptySummary();
  b = emptySummary();
  m = emptySummary();
  gw = emptySummary();
  pet = emptySummary();
  rs = emptySummary();
  sf = { ...emptySummary(), step: 0 };
  pur = emptySummary();
  terr = emptySummary();

  init(): void {
    Object.assign(this, new OtherSuperVo());
  }
}
