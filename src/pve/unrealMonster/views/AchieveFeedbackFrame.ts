/*
 * Frames a single tab with the feedback page of the unreal track, with a dot while a reward of
 * that track is due.
 */
import { AchieveFeedbackView2 } from "@/activity/feedback/views/AchieveFeedbackView2";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { UNREAL_FEEDBACK } from "../protocol";
import { FEEDBACK_EVENTS, unrealChecks } from "../redPoints";

/** What the growth of the soul's bodies earns. */
export class AchieveFeedbackFrame extends TabFrame {
  constructor() {
    super(
      "AchieveFeedbackFrame",
      [
        {
          key: 0,
          name: "feedbackBtn",
          label: "unreal_feedback",
          // The same number under which the track is registered in the feature, so both must
          // change together.
          page: () => new AchieveFeedbackView2(UNREAL_FEEDBACK),
          redDot: { check: unrealChecks.checkUnrealMonsterRewardRed, events: FEEDBACK_EVENTS },
        },
      ],
      { background: sceneryName("unreal_feedback") },
    );
  }
}
