import { TabFrame } from "@/widgets/kit/TabFrame";

/** The guild's wars, and its part of the sky palace. All pages join it as hub tabs. */
export class FamilyWarFrame extends TabFrame {}
