import { iconPath } from "@/core/resources/iconPath";

/** What each day of the contest is about, from 1. */
export const dayPicture = iconPath<[day: number]>("comb_day");
