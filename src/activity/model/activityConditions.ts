/*
 * Links the condition kinds of activities to the client's own state and to their texts. An
 * activity record judges its `openCondition` through `clientJudge` and words the first unmet one
 * with `describeCondition`. `isReached` judges a single condition by the table that its caller
 * picks.
 */
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { ConditionType } from "@/core/conditions/ConditionType";
import { getCondDescByCond } from "@/core/conditions/conditionTexts";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { activated, atLeast, type CondJudge, CondKind, type CondTests, EXTRA_TESTS, FeatureCondition } from "./rules";

/** The function whose unveil the kind `Unveiled` waits for. */
const AWAITED_FUNCTION = 573;

export const clientJudge: CondJudge = {
  reached: checkReachByCondType,
  // An activity without a record counts as claimed out, so waiting for it blocks nobody.
  isClaimedOut(activityId) {
    const activity = App.funny.getFunnyVoById(activityId);
    return !activity || App.funny.checkHasGetOver(activity);
  },
};

export const ALL_TESTS: CondTests = {
  ...EXTRA_TESTS,
  [CondKind.Charge]: atLeast(ConditionType.Charge),
  [CondKind.GodsPlane]: activated(FeatureCondition.GodsPlane),
  [CondKind.Starred]: (_judge, upgradeId) => checkReachByCondType(FeatureCondition.StarGrade, 1, undefined, upgradeId),
  [CondKind.DarkShadow2]: activated(FeatureCondition.DarkShadow),
  // Met as long as the status is falsy; the threshold plays no part.
  [CondKind.Unveiled]: () => !App.openfeatures.getStatus(AWAITED_FUNCTION),
};

const worded = (key: string) => (value: number) => Language.getString(key, value);

const TEXTS: Readonly<Record<number, (value: number) => string>> = {
  [CondKind.SuperVip]: (grade) => Language.getString("public082", StringUtil.getVipStr(grade)),
  [CondKind.ServerDay]: worded("public074"),
  [CondKind.Chapter]: worded("public044"),
  [CondKind.Level]: worded("public026"),
  [CondKind.Realm]: worded("public044"),
  [CondKind.Rebirth]: (grade) => getCondDescByCond(ConditionType.Realm, grade),
  [CondKind.Power]: worded("cond6"),
};

/**
 * Thresholds may come as text: "9" with an extra of 10 reaches the test as 9 and 10. A kind
 * missing from the table counts as met.
 */
export function isReached(tests: CondTests, kind: number, threshold: number | string, extra = 0): boolean {
  return tests[kind]?.(clientJudge, Number(threshold), extra) ?? true;
}

/**
 * Gives an empty text for a kind without wording, the same as `getConditionStr` gives when nothing
 * is lacking.
 */
export function describeCondition(kind: number, value: number): string {
  return TEXTS[kind]?.(value) ?? "";
}
