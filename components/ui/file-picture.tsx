import { useEffect, useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { fileStore } from '@/lib/platform/files';

interface FilePictureProps extends Omit<ImageProps, 'source'> {
  /** A "file:" address of the app; other addresses are shown as they are. */
  uri: string;
  /** Spoken description. */
  alt: string;
}

/** A picture out of the app's own files, in the browser too, where pages cannot open "file:" addresses. */
export function FilePicture({ uri, alt, ...props }: FilePictureProps) {
  const [shown, setShown] = useState<{ uri: string; address: string } | null>(null);
  useEffect(() => {
    if (!uri.startsWith('file:')) return;
    let current = true;
    fileStore.contentUri(uri).then(
      (address) => current && setShown({ uri, address }),
      // A photo that was deleted leaves its place empty.
      () => current && setShown(null),
    );
    return () => {
      current = false;
    };
  }, [uri]);

  const address = uri.startsWith('file:') ? (shown?.uri === uri ? shown.address : undefined) : uri;
  // A new logo has the address of the old one: "reload" makes Android read the file again.
  return <Image {...props} accessible aria-label={alt} source={{ uri: address, cache: 'reload' }} />;
}
