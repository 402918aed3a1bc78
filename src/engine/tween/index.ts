export { Ease, type Easing } from "./Ease";
export { Tween, type TweenOptions } from "./Tween";
