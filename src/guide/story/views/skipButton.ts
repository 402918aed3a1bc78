import { smallQuietButton, spacing } from "@/widgets/theme";

/** Lies below the buttons of the main screen and the clock of a boss fight, which a story may interrupt. */
export const skipButton = () => smallQuietButton("story_skip", { right: spacing.md, top: 314 });
