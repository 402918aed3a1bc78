import { BarButton } from "./BarButton";

/** The base of the buttons of the top and left bars. */
export class TopToolsBaseBtn extends BarButton {}
