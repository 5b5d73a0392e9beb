import { type ReactNode, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { PressShield } from '../../screen/PressShield';

interface Props {
  isOpen: boolean;
  animationType?: ModalProps['animationType'];
  onClose: () => void;
  children: ReactNode;
}

/**
 * A picker's list over the page. It opens under a shield, and stays under another for a moment once it is closed:
 * the second of two quick presses would otherwise choose, change the choice, or act on the page below.
 */
export function ListWindow({ isOpen, animationType, onClose, children }: Props) {
  const [stays, setStays] = useState(false);
  if (isOpen && !stays) setStays(true);
  return (
    <Modal visible={isOpen || stays} transparent animationType={animationType} onRequestClose={onClose}>
      {children}
      <PressShield key={String(isOpen)} onGone={() => setStays(isOpen)} />
    </Modal>
  );
}
