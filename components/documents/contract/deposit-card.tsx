/*
 * Asks for the deposit of a contract, either as a percentage or as a fixed amount, and shows the
 * one field that fits the chosen mode. Edits go up as functions on the held contract, and the new
 * contract comes back through the props. The percentage passes through a number on its way in and
 * out, while the amount stays the text that was typed.
 */
import { memo } from 'react';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AmountField } from '@/components/ui/amount-field';
import { Segments } from '@/components/ui/choices';
import { formatDecimalValue } from '@/components/ui/decimal-draft';
import { DecimalField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { ContractExtras } from '@/lib/quote/contract';
import { readNumber } from '@/lib/records/read-number';

export interface ContractCardProps {
  contract: ContractExtras;
  /**
   * Takes a function instead of a finished contract: an edit is applied to the contract held at
   * that moment, not to the one a card was last rendered with.
   */
  onChange: (change: (held: ContractExtras) => ContractExtras) => void;
}

/** What the client pays on signing. The percentage and the amount keep their own texts. */
export const DepositCard = memo(function DepositCard({ contract, onChange }: ContractCardProps) {
  useTextsFollowLanguage();
  // Merges a few keys into the contract. Changing the mode writes depositMode alone: with 30 as
  // the percentage and 500 as the amount, both stay, and switching back shows the earlier one
  // again.
  const change = (changes: Partial<ContractExtras>) => onChange((held) => ({ ...held, ...changes }));
  const hint = uiText('Se muestra en el PDF de Contrato: Total, Anticipo y Saldo restante.');
  return (
    <SectionCard title={uiText('Anticipo (Contrato)')}>
      <Segments
        label={uiText('Anticipo (Contrato)')}
        options={[
          { value: 'porcentaje', label: uiText('Porcentaje %') },
          { value: 'monto', label: uiText('Monto fijo $') },
        ]}
        value={contract.depositMode}
        onChange={(depositMode) => change({ depositMode })}
      />
      {contract.depositMode === 'porcentaje' ? (
        <DecimalField
          label={uiText('Porcentaje del anticipo')}
          hint={hint}
          suffix="%"
          placeholder="0"
          value={contract.depositPercentText === '' ? null : readNumber(contract.depositPercentText)}
          onValueChange={(percent) => change({ depositPercentText: formatDecimalValue(percent) })}
        />
      ) : (
        <AmountField
          label={uiText('Monto del anticipo')}
          hint={hint}
          placeholder="0"
          value={contract.depositAmountText}
          onChangeText={(depositAmountText) => change({ depositAmountText })}
        />
      )}
    </SectionCard>
  );
});
