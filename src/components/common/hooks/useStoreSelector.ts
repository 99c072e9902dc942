/** Alias of `useSelector` for the hooks named `useDataProvider`. */
export { useSelector as useStoreSelector } from "@/store/views";
