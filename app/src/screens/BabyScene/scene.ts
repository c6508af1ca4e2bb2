/*
 * Creates the contents of the baby scene and moves them slightly in each frame. The loading
 * functions wait for their files before they add anything, so a failed load leaves the scene as it
 * was. `loadBaby` parses the model, gives its meshes their materials, centres and turns it, and
 * returns the centre around which the camera's orbit is made. The sway functions add small steps
 * to the present position and rotation, so their speed depends on the frame rate.
 */
import {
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
  OBJLoader,
  type Object3D,
  Points,
  PointsMaterial,
  type Scene,
  SphereGeometry,
  SpotLight,
  Vector3,
} from "@/platform/media/scene3d"
import { readStoredText } from "@/platform/media/storedFiles"
import { loadTexture } from "@/platform/media/texture"
import type { SkinColor } from "@/store/slices/skinColor"

import type { BabyModelFiles, DownloadedModel } from "./modelFiles"
import { getRotation } from "./placement"

const WOMB_RADIUS = 15

/** Loads the surroundings: the inside of the womb. */
export const loadEnvironment = async (scene: Scene, uterus: string) => {
  // Only the inner faces are drawn, so the near wall doesn't block the view from outside. That
  // happens: in weeks 16 to 20 the camera starts at [0, 2, 18], about 18.1 from the middle, beyond
  // the radius of 15.
  const material = new MeshStandardMaterial({
    map: await loadTexture(uterus),
    roughness: 1,
    metalness: 0,
    side: BackSide,
  })
  scene.add(new Mesh(new SphereGeometry(WOMB_RADIUS, 100, 100), material))
}

const LIGHT = 0xfafafa

export const addLights = (scene: Scene) => {
  // Points at the origin by default. Its light fades with the square of the distance, so of 3000
  // about 2.8 is left after the 32.5 units to the middle.
  const spot = new SpotLight(LIGHT, 3000)
  spot.position.set(0, 23, 23)
  scene.add(new AmbientLight(LIGHT, 3), spot)
}

const PARTICLES = 10
const PARTICLES_REACH = 5
const LAYERS = [
  { size: 0.4, lightness: 0.92 },
  { size: 0.2, lightness: 0.94 },
]

const randomPlace = () => (Math.random() < 0.5 ? -1 : 1) * Math.random() * PARTICLES_REACH

/** Adds floating particles. Returns their layers, for `swayParticles`. */
export const addFloatingParticles = async (scene: Scene, cell: string) => {
  const map = await loadTexture(cell)
  // Ten points with three coordinates make 30 numbers, each drawn separately between -5 and 5.
  const places = Float32Array.from({ length: PARTICLES * 3 }, randomPlace)
  const geometry = new BufferGeometry()
  geometry.setAttribute("position", new BufferAttribute(places, 3))
  // Both layers share one geometry. Their random turns keep the same ten points from coinciding.
  return LAYERS.map(({ size, lightness }) => {
    const layer = new Points(
      geometry,
      new PointsMaterial({
        size,
        color: new Color().setHSL(0, 0, lightness),
        map,
        blending: AdditiveBlending,
        depthTest: true,
        transparent: true,
        opacity: 0.2,
      }),
    )
    layer.rotation.set(Math.random() * 6, Math.random() * 6, Math.random() * 6)
    scene.add(layer)
    return layer
  })
}

/**
 * A tone without skins of its own, or no tone at all, falls back to the model's common textures.
 */
export const getSkinTexture = ({ skins, texture }: BabyModelFiles, tone?: SkinColor) =>
  (tone && skins?.[tone]) || texture

/** Materials that don't depend on the skin tone: those of the sac and the first cells. */
const OWN_MATERIALS: Record<string, () => MeshPhysicalMaterial> = {
  membrane: () =>
    new MeshPhysicalMaterial({
      color: 0xffffff,
      transparent: true,
      opacity: 0.2,
      roughness: 0.5,
      metalness: 0,
      clearcoat: 0.3,
      clearcoatRoughness: 0.25,
      thickness: 0.8,
      attenuationColor: new Color(0xbbe6f0),
      attenuationDistance: 0.2,
      depthWrite: false,
      side: DoubleSide,
    }),
  cells: () =>
    new MeshPhysicalMaterial({
      color: 0xffa07a,
      roughness: 1,
      metalness: 0,
      clearcoat: 0.025,
      attenuationColor: new Color(0xffa0a0),
      attenuationDistance: 0.1,
    }),
}

const isMesh = (object: Object3D): object is Mesh => object instanceof Mesh

export const updateBabySkinColor = async (
  model: BabyModelFiles,
  object: Object3D,
  tone?: SkinColor,
) => {
  // All textures are loaded before a material is touched, so the object keeps its old look until
  // then, and also if one fails.
  const maps = await Promise.all(getSkinTexture(model, tone).map(loadTexture))
  const skins = maps.map(
    (map, index) =>
      new MeshStandardMaterial(index === 0 ? { map, roughness: 0.6, metalness: 0.15 } : { map }),
  )
  object.traverse(part => {
    // The name of a part comes first. A list of materials is assigned by the geometry's groups, so
    // a model with one texture gets the plain material, which needs no groups.
    if (isMesh(part))
      part.material = OWN_MATERIALS[part.name]?.() ?? (skins.length > 1 ? skins : skins[0])
  })
  return object
}

const getCenter = (object: Object3D) => new Box3().setFromObject(object).getCenter(new Vector3())

/**
 * The centre is measured before the turn, and z stays as modelled. A model that doesn't lie around
 * its own origin can therefore end up off centre.
 */
export const setInitPosition = (object: Object3D, week: number) => {
  const { x, y } = getCenter(object)
  object.position.x -= x
  object.position.y -= y
  object.rotation.set(...getRotation(week))
}

export const loadBaby = async (
  scene: Scene,
  model: DownloadedModel,
  tone: SkinColor,
  week: number,
) => {
  const baby = new OBJLoader().parse(await readStoredText(model.obj))
  await updateBabySkinColor(model, baby, tone)
  setInitPosition(baby, week)
  scene.add(baby)
  // Measured again, as the turn can have moved the centre.
  return { baby, center: getCenter(baby) }
}

/** Moves the baby a little. Call it in each frame. */
export const swayBaby = ({ rotation, position }: Object3D, time: number) => {
  // One swing takes 2π, about 6.3 seconds. The steps add up: at 60 frames a second z turns by
  // about 0.06 radians and then back.
  const swing = Math.sin(time)
  rotation.z += (0.001 * swing * Math.PI) / 6
  rotation.x += (0.002 * swing * Math.PI) / 12
  position.z += 0.001 * swing
}

/**
 * Unlike the baby, the layers keep turning one way: a full turn takes 4000 frames about y and 2000
 * about x.
 */
export const swayParticles = (layers: Object3D[]) => {
  for (const { rotation } of layers) {
    rotation.y += 0.0005 * Math.PI
    rotation.x += 0.001 * Math.PI
  }
}
