/** The name under which the view models of the screens read the store. */
export { useSelector as useStoreSelector } from "@/store/views";
