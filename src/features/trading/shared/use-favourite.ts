import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { userAssetsFavorite, userAssetsUnFavorite } from '@/features/wallet/api';

type Product = {
  assetCode: string;
  projectId: string;
  /** What the server knows. */
  known: boolean;
  /** Changes with every reading, after which what was read counts. */
  since: unknown;
  /** What the user is told. */
  texts: { added: string; removed: string };
};

/** Whether a product is a favourite of the user, and the way to change that. */
export const useFavourite = ({ assetCode, projectId, known, since, texts }: Product) => {
  const { ToastSuccess } = useToast();
  const [marked, setMarked] = useState<{ since: unknown; favorite: boolean }>();
  const favorite = marked && marked.since === since ? marked.favorite : known;
  const change = useAction(async () => {
    const [error] = favorite
      ? await userAssetsUnFavorite({ assetCode })
      : await userAssetsFavorite({ assetCode, projectId });
    if (error) return;
    ToastSuccess(favorite ? texts.removed : texts.added);
    setMarked({ since, favorite: !favorite });
  });
  return { favorite, changeFavorite: () => void change.run() };
};
