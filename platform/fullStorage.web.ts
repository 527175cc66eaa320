export { watchFullStorage } from "./localTexts";
