import { smallQuietButton, spacing } from "@/widgets/theme";

/** Lies below the clock of a boss fight, which a story may interrupt. */
export const skipButton = () => smallQuietButton("story_skip", { right: spacing.md, top: 236 });
