import { defineContent } from "../../build/defineContent";

export default defineContent({ texts: { login_tip: "本服第一高手「{}」上线了" } });
