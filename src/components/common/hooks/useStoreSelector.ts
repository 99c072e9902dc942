/** The name under which each `useDataProvider` reads the store. */
export { useSelector as useStoreSelector } from "@/store/views";
