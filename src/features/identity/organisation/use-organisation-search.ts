import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useLatest } from '@/core/hooks/use-latest';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { getOrgByInviteCodeV2 } from '../api';
import { isCodeLike, isWholeCode, matchingOptions, type OrganisationOption } from './options';

type Options = {
  options: readonly OrganisationOption[];
  /** The offered organisations are still to come. */
  loading: boolean;
  onConfirmInviteCode: (inviteCode: string, organisation: OrganisationOption) => void;
};

/** What a look-up of an invite code found; nothing when the code is nobody's. */
type Answer = { code: string; option?: OrganisationOption };

/**
 * Searches the offered organisations, and asks the platform for the owner of an invite code that none of
 * them has. An answer counts only for the code in the field.
 */
export function useOrganisationSearch({ options, loading, onConfirmInviteCode }: Options) {
  const { t } = useTranslation('user');
  const { showLoading, hideLoading } = useToast();
  const latest = useLatest();
  const [keyword, setKeyword] = useState('');
  const [answer, setAnswer] = useState<Answer>();
  const [focused, setFocused] = useState(false);
  const [searching, setSearching] = useState(false);

  const sought = keyword.trim();
  const known = answer?.code === sought ? answer : undefined;
  const failed = known !== undefined && !known.option;
  const matching = known?.option ? [known.option] : matchingOptions(options, sought);
  const codeLike = isCodeLike(sought);
  const hasNone = matching.length === 0;

  /** An answer that is still to come no longer counts. */
  const dropLookUp = () => {
    latest.drop();
    hideLoading();
    setSearching(false);
  };

  const clear = () => {
    dropLookUp();
    setKeyword('');
    setAnswer(undefined);
  };

  const found = async (code: string, option: OrganisationOption) => {
    setAnswer({ code, option });
    const joins = await ask(
      'common:title.tips',
      t('startingAuth.tips.searchResult', { orgName: option.label }),
    );
    if (joins) onConfirmInviteCode(code, option);
    else clear();
  };

  const lookUp = (code: string) => {
    Keyboard.dismiss();
    showLoading(t('startingAuth.tips.infoChecking'));
    setSearching(true);
    return latest.run(
      () => getOrgByInviteCodeV2(code),
      ([, owner]) => {
        hideLoading();
        setSearching(false);
        const organisation = owner?.passed ? owner.organization : undefined;
        if (!organisation) return setAnswer({ code });
        const { id, name } = organisation;
        const offered = options.find(({ value }) => value === id);
        void found(code, offered ?? { label: name, value: id, inviteCode: code });
      },
    );
  };

  const search = (typed: string) => {
    setKeyword(typed);
    const code = typed.trim();
    if (code === sought) return;
    dropLookUp();
    setAnswer(undefined);
    if (isWholeCode(code) && matchingOptions(options, code).length === 0) void lookUp(code);
  };

  const progress = () => {
    if (!hasNone || failed) return undefined;
    // a code that is still being typed finds nothing yet
    if (codeLike && focused) return 'common:loading.searching';
    return loading ? 'common:loading.loading' : undefined;
  };
  const waiting = progress();
  const unmatched = (codeLike ? !focused : sought !== '') && hasNone;
  return {
    keyword,
    sought,
    search,
    clear,
    dropLookUp,
    setFocused,
    matching,
    /** What is wrong with the keyword. */
    problem:
      !searching && (failed || (unmatched && !loading))
        ? t(codeLike ? 'startingAuth.tips.correctInviteCode' : 'startingAuth.tips.correctOrgName')
        : undefined,
    waiting: waiting && t(waiting),
    empty: hasNone && !searching,
  };
}
