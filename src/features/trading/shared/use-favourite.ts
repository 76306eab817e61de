import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { userAssetsFavorite, userAssetsUnFavorite } from '@/features/wallet/api';

type Product = {
  assetCode: string;
  projectId: string;
  /** State on the server when it was last loaded. */
  saved: boolean;
  /** Changes when `saved` was loaded again, which discards the state set here. */
  version: unknown;
  /** Toasts. */
  texts: { added: string; removed: string };
};

/** Whether a product is one of the user's favourites, with a function that toggles it. */
export const useFavourite = ({ assetCode, projectId, saved, version, texts }: Product) => {
  const { ToastSuccess } = useToast();
  const [changed, setChanged] = useState<{ version: unknown; favorite: boolean }>();
  const favorite = changed && changed.version === version ? changed.favorite : saved;
  const change = useAction(async () => {
    const [error] = favorite
      ? await userAssetsUnFavorite({ assetCode })
      : await userAssetsFavorite({ assetCode, projectId });
    if (error) return;
    ToastSuccess(favorite ? texts.removed : texts.added);
    setChanged({ version, favorite: !favorite });
  });
  return { favorite, changeFavorite: () => void change.run() };
};
