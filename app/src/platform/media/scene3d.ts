/**
 * The parts of the 3D library that scenes use. Import it only from code that is loaded with its
 * screen.
 */
export {
  AdditiveBlending,
  AmbientLight,
  BackSide,
  Box3,
  BufferAttribute,
  BufferGeometry,
  Color,
  DoubleSide,
  Mesh,
  MeshPhysicalMaterial,
  MeshStandardMaterial,
  NeutralToneMapping,
  type Object3D,
  PerspectiveCamera,
  Points,
  PointsMaterial,
  Scene,
  SphereGeometry,
  SpotLight,
  type Texture,
  Vector3,
} from "three"
export { OBJLoader } from "three/addons/loaders/OBJLoader.js"
