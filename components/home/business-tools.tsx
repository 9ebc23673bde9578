import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import { WideTile, WideTiles, type Opens } from './tile';

/** Translated titles are getters: read at each drawing, they follow the language of that moment. */
const BUSINESS_TOOLS = [
  { title: 'Compras', icon: 'shopping-cart', path: '/purchases' },
  { title: 'Inventario', icon: 'inventory-2', path: '/inventory' },
  { title: 'Proveedores', icon: 'local-shipping', path: '/suppliers' },
  {
    get title() {
      return uiText('Órdenes de trabajo');
    },
    icon: 'assignment',
    path: '/work-orders',
  },
  {
    get title() {
      return uiText('Producción');
    },
    icon: 'precision-manufacturing',
    path: '/production',
  },
  {
    get title() {
      return uiText('Instalación');
    },
    icon: 'handyman',
    path: '/installation',
  },
  { title: 'Finanzas', icon: 'account-balance-wallet', path: '/finances' },
  { title: 'Reportes', icon: 'analytics', path: '/reports' },
] as const;

export function BusinessTools({ onOpen }: Opens) {
  const colors = useColors();
  const [open, setOpen] = useState(true);
  return (
    <View className="gap-2.5">
      <PressArea
        aria-expanded={open}
        className="min-h-16 flex-row items-center gap-3 rounded-2xl border border-border bg-surface px-4 py-3"
        onPress={() => setOpen(!open)}
      >
        <Icon name="apps" size={26} color={colors.primary} />
        <View className="flex-1">
          <AppText look="heading">Gestión del negocio</AppText>
          <AppText look="caption" tone="muted">
            Inventario, taller y administración conectados
          </AppText>
        </View>
        <Icon name={open ? 'expand-less' : 'expand-more'} size={26} color={colors.muted} />
      </PressArea>
      {open ? (
        <WideTiles>
          {BUSINESS_TOOLS.map((tool) => (
            <WideTile
              key={tool.path}
              icon={tool.icon}
              title={tool.title}
              arrow="chevron-right"
              path={tool.path}
              onOpen={onOpen}
            />
          ))}
        </WideTiles>
      ) : null}
    </View>
  );
}
