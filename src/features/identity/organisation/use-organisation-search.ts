import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useLatest } from '@/core/hooks/use-latest';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { isUnanswered, type RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import type { RequestOutcome } from '@/ui/RequestView';
import { getOrgByInviteCodeV2 } from '../api';
import { isCodeLike, isCompleteCode, matchingOptions, type OrganisationOption } from './options';

type Options = {
  options: readonly OrganisationOption[];
  /** Loads `options`. */
  request: RequestOutcome;
  onConfirmInviteCode: (inviteCode: string, organisation: OrganisationOption) => void;
};

/** Result of an invite code lookup. Without an `option`, the code doesn't exist, or there was no response. */
type LookupResult = { code: string; option?: OrganisationOption; unanswered?: RequestFailure };

/**
 * Searches the listed organisations. An invite code that none of them has is looked up on the server; the
 * response is ignored if the field has changed meanwhile.
 */
export function useOrganisationSearch({ options, request, onConfirmInviteCode }: Options) {
  const { t } = useTranslation('user');
  const { showLoading, hideLoading } = useToast();
  const latest = useLatest();
  const [keyword, setKeyword] = useState('');
  const [result, setResult] = useState<LookupResult>();
  const [focused, setFocused] = useState(false);
  const [searching, setSearching] = useState(false);

  const term = keyword.trim();
  const current = result?.code === term ? result : undefined;
  const failed = current !== undefined && !current.option;
  const matching = current?.option ? [current.option] : matchingOptions(options, term);
  const codeLike = isCodeLike(term);
  const hasNone = matching.length === 0;

  const cancelLookup = () => {
    latest.drop();
    hideLoading();
    setSearching(false);
  };

  const clear = () => {
    cancelLookup();
    setKeyword('');
    setResult(undefined);
  };

  const confirm = async (code: string, option: OrganisationOption) => {
    setResult({ code, option });
    const joins = await ask(
      'common:title.tips',
      t('startingAuth.tips.searchResult', { orgName: option.label }),
    );
    if (joins) onConfirmInviteCode(code, option);
    else clear();
  };

  const lookup = (code: string) => {
    Keyboard.dismiss();
    showLoading(t('startingAuth.tips.infoChecking'));
    setSearching(true);
    return latest.run(
      () => getOrgByInviteCodeV2(code),
      ([failure, owner]) => {
        hideLoading();
        setSearching(false);
        if (failure && isUnanswered(failure)) return setResult({ code, unanswered: failure });
        const organisation = owner?.passed ? owner.organization : undefined;
        if (!organisation) return setResult({ code });
        const { id, name } = organisation;
        const listed = options.find(({ value }) => value === id);
        void confirm(code, listed ?? { label: name, value: id, inviteCode: code });
      },
    );
  };

  const search = (typed: string) => {
    setKeyword(typed);
    const code = typed.trim();
    if (code === term) return;
    cancelLookup();
    setResult(undefined);
    if (isCompleteCode(code) && matchingOptions(options, code).length === 0) void lookup(code);
  };

  const progress = () => {
    if (!hasNone || failed) return undefined;
    // the user is still typing the code
    if (codeLike && focused) return 'common:loading.searching';
    return request.loading ? 'common:loading.loading' : undefined;
  };
  const waiting = progress();
  const unmatched = (codeLike ? !focused : term !== '') && hasNone;
  /** Request that decides whether there are matches. */
  const source: RequestOutcome = current
    ? { error: current.unanswered, reload: () => lookup(term) }
    : request;
  return {
    keyword,
    term,
    search,
    clear,
    cancelLookup,
    setFocused,
    matching,
    /** Error text for the keyword. */
    problem:
      !searching && !source.error && (failed || (unmatched && !request.loading))
        ? t(codeLike ? 'startingAuth.tips.correctInviteCode' : 'startingAuth.tips.correctOrgName')
        : undefined,
    waiting: waiting && t(waiting),
    empty: hasNone && !searching,
    source,
  };
}
