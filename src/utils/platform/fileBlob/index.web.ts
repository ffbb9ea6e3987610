export const fileBlob = async (uri: string): Promise<Blob> => (await fetch(uri)).blob()
