import { SpaceColorList } from "@/components/space/form/SpaceColorList";
import { SpacePrivacyChooser } from "@/components/space/form/SpacePrivacyChooser";
import { createSpaceActions } from "@/models/spaces/createSpace/actions";
import { createSpaceSelectors } from "@/models/spaces/createSpace/selectors";
import { getProjectColorsWithNames } from "@/models/spaces/projects/ProjectColors";
import { useDispatch, useSelector } from "@/store/views";

// The form for a new space opens these screens to choose the colour and the privacy.

export function CreateSpaceColorScreen() {
  const dispatch = useDispatch();
  return (
    <SpaceColorList
      colorsWithNames={getProjectColorsWithNames()}
      selectedColor={useSelector(createSpaceSelectors.selectSpaceColor)}
      onChangeSpaceColor={(color) => dispatch(createSpaceActions.onChangeSpaceColor(color))}
    />
  );
}

export function CreateSpacePrivacyScreen() {
  const dispatch = useDispatch();
  return (
    <SpacePrivacyChooser
      isSpacePrivate={useSelector(createSpaceSelectors.selectSpaceIsPrivate)}
      onSetSpaceIsPublic={() => dispatch(createSpaceActions.onChangeSpaceIsPrivate(false))}
      onSetSpaceIsPrivate={() => dispatch(createSpaceActions.onChangeSpaceIsPrivate(true))}
    />
  );
}
