import { iconPath } from "@/core/resources/iconPath";

export const HOW_TO_STEPS = [1, 2, 3] as const;
export const HOW_TO_ICON_SIZE = 72;

/** The text key of a topic's title, or with a step that of its name. Its explanation adds "_desc". */
export const howToKey = (topic: string, step = 0): string => `howto_${topic}_${step}`;

export const howToIcon = (topic: string, step: number): string => iconPath(`howto/${topic}`)(step);
