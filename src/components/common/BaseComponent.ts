import { Component, PureComponent } from "react";

// Base classes for the few views that must be classes. They bind every method to its instance, so
// that methods can be passed as callbacks without losing `this`.

export class BaseComponent<Props = object, State = object> extends Component<Props, State> {
  constructor(props: Props) {
    super(props);
    bindMethods(this);
  }
}

export class BasePureComponent<Props = object, State = object> extends PureComponent<Props, State> {
  constructor(props: Props) {
    super(props);
    bindMethods(this);
  }
}

function bindMethods(view: object) {
  let methods: object = Object.getPrototypeOf(view);
  while (methods !== Component.prototype && methods !== PureComponent.prototype) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(methods))) {
      // Methods of the subclass are bound first. Skip the methods that they override.
      const isNew = typeof value === "function" && !Object.hasOwn(view, name);
      if (isNew && name !== "constructor") Reflect.set(view, name, value.bind(view));
    }
    methods = Object.getPrototypeOf(methods);
  }
}
