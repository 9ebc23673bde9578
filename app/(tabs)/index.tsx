import { Text, View } from 'react-native';

export default function HomeScreen() {
  return (
    <View className="flex-1 items-center justify-center">
      <Text>TOLVARINESCA ERP</Text>
    </View>
  );
}
