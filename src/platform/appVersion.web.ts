import { expo } from "../../app.json";

export const appVersion = expo.version;
