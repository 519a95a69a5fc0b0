// Modules come in families, each fetched as one piece when a micro page first names one of its members.
import type { Component, ComponentPublicInstance, HTMLAttributes, PublicProps } from 'vue'
import type { LateCode } from '@/ui/late/late'
import type { ListKind } from './firstPages'
import type { ListBindings, ListProps } from './records'

/** A family's components, by their names in the module table. */
export type Family = Record<string, Component>

/** What draws a module: a component, or the one that a family has under the module's name. */
export type Drawer =
  { component: Component; family?: never } | { component?: never; family: LateCode<Family> }

type Declared = new () => Pick<ComponentPublicInstance, '$props'>
type Strays<Module extends Declared, Kind extends ListKind> = Exclude<
  keyof InstanceType<Module>['$props'],
  keyof (ListProps & ListBindings<Kind> & PublicProps & HTMLAttributes)
>

/** Admits a list module only if the engine knows each of its props and events. */
export const listModule = <Kind extends ListKind, Module extends Declared>(
  _kind: Kind,
  module: Module & ([Strays<Module, Kind>] extends [never] ? unknown : { unknown: Strays<Module, Kind> }),
): Component => module
